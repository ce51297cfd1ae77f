in vec3 place;
in vec3 normal;
in vec2 skin;
in vec3 way;
uniform sampler2D uSkin; // how bright hairs are, how far up their shine lies; how much they cover
uniform vec3 uDye;
uniform float uShadesItself; // as in head.frag
layout(location = 0, index = 0) out vec4 pixel;
layout(location = 0, index = 1) out vec4 cover; // the share of the pixel that it takes

// A hair shines where it lies across the light's way to the eye: a band over all hairs, not a spot.
float sheen(vec3 along, vec3 half_, float sharp)
{
    float d = dot(along, half_);
    return exp2(-sharp * d * d);
}

vec3 shone(vec3 colour, vec3 n, vec3 along, vec3 view, vec3 towards, vec3 light, float shift)
{
    float facing = dot(n, towards), across = dot(along, towards);
    vec3 both = normalize(view + towards), tilted = n * (.10 + shift);
    float diffuse = clamp(.78 * facing + .22, 0.0, 1.0) * (.55 + .45 * sqrt(max(1.0 - across * across, 0.0)));
    float shown = clamp(facing * 2.0 + .4, 0.0, 1.0);
    vec2 bands = vec2(sheen(normalize(along - tilted), both, 90.0), sheen(normalize(along + tilted), both, 22.0)) * shown;
    return light * (colour * (diffuse + .55 * bands.y + .70 * bands.x) + .034 * bands.x + .012 * bands.y);
}

void main()
{
    vec4 texel = texture(uSkin, skin);
    if (texel.a < .15) discard;
    vec3 c = uDye * uDye * (texel.r * texel.r * 1.65), n = normalize(normal), view = normalize(uEye - place);
    vec3 along = normalize(way - n * dot(way, n));
    // Locks in the shade of others give hair its depth.
    float shift = (texel.g - .5) * .22, sun = mix(mix(.45, .35, uShadesItself), 1.0, sunlight(place + uSun * mix(.3, .004, uShadesItself), mix(.0006, .00001, uShadesItself)));
    vec3 light = shone(c, n, along, view, uSun, uSunColour * sun, shift);
    for (int i = 0; i < uMasts; i++) light += shone(c, n, along, view, uOthers[i].xyz, uOtherColours[i].rgb, shift);
    vec3 sky = mix(uEarthColour, uSkyColour, n.y * .42 + .5) + (uSkyColour + uEarthColour) * .38;
    light += (c + .016 * sheen(along, normalize(view + vec3(0, 1.2, 0)), 7.0) * texel.r) * sky; // black hair shows its form by the sky on it
    light /= 1.0 + .5 * dot(light, vec3(.35, .55, .10));
    pixel = finish(light, distance(place, uEye));
    cover = vec4(min(1.0, (texel.a - .10) * 1.9));
}
