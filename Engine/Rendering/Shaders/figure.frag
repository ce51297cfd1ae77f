in vec3 place;
in vec3 normal;
in vec2 skin;
uniform sampler2D uSkin;
uniform int uFine;
uniform float uOpacity;
out vec4 pixel;

void main()
{
    vec3 n = normalize(normal), view = normalize(uEye - place);
    vec4 texel = texture(uSkin, skin);
    vec3 c = texel.rgb * texel.rgb;
    float sun = sunlight(place + n * .025, .0006), towards = dot(n, uSun);
    vec3 light = lit(c, n, sun, 1.0);
    if (uFine == 0) { pixel = finish(light, distance(place, uEye)) * uOpacity; return; }
    // Light creeps a little round the edge of the shade, as on cloth and skin.
    light += c * uSunColour * .10 * sun * clamp(towards + .35, 0.0, .35);
    float rim = 1.0 - max(dot(n, view), 0.0);
    rim *= rim;
    light += rim * rim * (.06 + .35 * max(n.y, 0.0)) * uSkyColour * .45;
    float shine = max(dot(n, normalize(view + uSun)), 0.0);
    shine *= shine; shine *= shine; shine *= shine;
    light += uSunColour * sun * texel.a * texel.a * (shine * shine * shine * .9 + shine * .12) * max(towards, 0.0);
    pixel = finish(light, distance(place, uEye)) * uOpacity;
}
