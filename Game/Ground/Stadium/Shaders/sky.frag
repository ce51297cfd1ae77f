in vec3 direction;
uniform sampler2D uNoise;
uniform vec4 uTop;      // colour overhead; the last number is how much cloud there is
uniform vec4 uRim;      // colour at the horizon; the last number is how bright the clouds are
out vec4 pixel;

void main()
{
    vec3 d = normalize(direction);
    vec3 c = mix(uRim.rgb, uTop.rgb, pow(max(d.y, 0.0), .55));
    float sun = max(dot(d, uSun), 0.0);
    c += uSunColour * .3 * (pow(sun, 6.0) * .25 + pow(sun, 300.0) * 3.0);
    if (d.y > .01) {
        vec2 q = d.xz / (d.y + .14) * .13 + .37;
        float n = texture(uNoise, q).g * .62 + texture(uNoise, q * 2.7 + .2).g * .28 + texture(uNoise, q * 7.0).g * .1;
        float edge = .66 - uTop.a * .3;
        float cover = smoothstep(edge - .16, edge, n) * smoothstep(.015, .07, d.y);
        c = mix(c, mix(vec3(1.0, 1.12, 1.3), vec3(2.6, 2.45, 2.2), smoothstep(edge - .16, edge + .04, n)) * uRim.a, cover * .9);
    }
    pixel = finish(c * .92, 0.0);
}
