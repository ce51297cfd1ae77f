in vec3 direction;
uniform sampler2D uSkin;    // bands of sky, see SkyPaint
uniform sampler2D uNoise;
uniform vec2 uOffset;
uniform vec4 uTint;         // the last number is 1 at night
out vec4 pixel;

void main()
{
    vec3 d = normalize(direction);
    float rise = pow(max(d.y, 0.0), .55);
    vec4 band = textureLod(uSkin, vec2(.5, .985 - rise * .285 + uOffset.y), 0.0);
    vec3 c = band.rgb * band.rgb * 2.5 * uTint.rgb;
    float sun = max(dot(d, uSun), 0.0);
    c += uSunColour * .3 * (1.0 - band.a) * (1.0 - uTint.a) * (pow(sun, 6.0) * .25 + pow(sun, 300.0) * 3.0);
    if (d.y > .01) {
        vec2 q = d.xz / (d.y + .14) * .13 + .37;
        float n = texture(uNoise, q).g * .62 + texture(uNoise, q * 2.7 + .2).g * .28 + texture(uNoise, q * 7.0).g * .1;
        float edge = .70 - band.a * .36;
        float cover = smoothstep(edge - .16, edge, n) * smoothstep(.015, .07, d.y);
        vec3 cloud = mix(vec3(1.0, 1.12, 1.3), vec3(2.6, 2.45, 2.2), smoothstep(edge - .16, edge + .06, n) * (1.0 - band.a * .55));
        c = mix(c, mix(cloud, band.rgb * band.rgb * 3.4 + .006, uTint.a), cover * .85);
    }
    pixel = finish(c * .92, 0.0);
}
