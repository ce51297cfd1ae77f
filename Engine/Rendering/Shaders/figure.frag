in vec3 place;
in vec3 normal;
in vec2 skin;
in vec3 rest;
uniform sampler2D uSkin;
uniform int uFine;
uniform float uOpacity;
uniform float uShut;    // how far the lids have come down
uniform vec4 uLeftEye;  // its middle at rest, and how far it reaches to either side
uniform vec3 uLids;
out vec4 pixel;

vec3 lids(vec3 colour)
{
    vec3 eye = vec3(abs(rest.x), rest.yz) - uLeftEye.xyz;
    float arch = 1.0 - eye.x * eye.x / (uLeftEye.w * uLeftEye.w);
    if (arch <= 0.0 || abs(eye.z) > .016) return colour;
    float edge = mix(.0068, -.0052, uShut) * arch;
    if (eye.y < edge || eye.y > .0074 * arch) return colour;
    return uLids * uLids * (eye.y < edge + .0011 ? .12 : 1.0);
}

void main()
{
    vec3 n = normalize(normal), view = normalize(uEye - place);
    vec4 texel = texture(uSkin, skin);
    vec3 c = texel.rgb * texel.rgb;
    if (uShut > 0.0) c = lids(c);
    float sun = sunlight(place + n * .025, .0006), towards = dot(n, uSun);
    // The grass around throws light back at people, also into shaded faces.
    vec3 light = lit(c, n, sun, 1.0) + c * (uSkyColour + uEarthColour) * .4;
    if (uFine == 0) { pixel = finish(light, distance(place, uEye)) * uOpacity; return; }
    // Light creeps a little round the edge of the shade, as on cloth and skin.
    light += c * uSunColour * .10 * sun * clamp(towards + .35, 0.0, .35);
    float rim = 1.0 - max(dot(n, view), 0.0);
    rim *= rim;
    // Skin and leather mirror a little of the sky, so dark ones keep their shape in the shade.
    light += texel.a * (.08 + .30 * rim) * mix(uEarthColour, uSkyColour, n.y * .5 + .5);
    light += rim * rim * (.06 + .35 * max(n.y, 0.0)) * uSkyColour * .45;
    float shine = max(dot(n, normalize(view + uSun)), 0.0);
    shine *= shine; shine *= shine; shine *= shine;
    light += uSunColour * sun * texel.a * texel.a * (shine * shine * shine * .9 + shine * .12) * max(towards, 0.0);
    pixel = finish(light, distance(place, uEye)) * uOpacity;
}
