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

// Its surface mirrors a narrow white band; what has been inside it comes back in a wide one of its colour.
vec3 shone(vec3 colour, vec3 n, vec3 along, vec3 view, vec3 towards, vec2 hairs)
{
    float facing = dot(n, towards);
    vec3 both = normalize(view + towards), shift = n * (.44 * hairs.y - .22);
    vec2 bands = vec2(sheen(along + shift - .08 * n, both, 110.0), sheen(along + shift + .12 * n, both, 22.0)) * clamp(facing * 1.6 + .1, 0.0, 1.0);
#ifdef FINE
    // What shines from behind comes through the single hairs of the outline.
    float behind = max(-dot(view, towards), 0.0), edge = 1.0 - clamp(dot(n, view), 0.0, 1.0);
    colour *= 1.0 + 5.0 * behind * behind * edge * edge;
    facing = max(facing, .6 * behind * edge);
#endif
    return colour * (.72 * max(.8 * facing + .2, 0.0) + .55 * bands.y + .5 * bands.x) + (.045 + .030 * dot(view, towards)) * hairs.x * hairs.x * bands.x;
}

void main()
{
    vec4 texel = texture(uSkin, skin);
    if (texel.a < .08) discard;
    vec3 c = uDye * uDye * (texel.r * texel.r * 2.4), n = normalize(normal), view = normalize(uEye - place);
#ifdef FINE
    c *= 1.3 * texel.r; // deeper gaps between strands
#endif
    vec3 along = normalize(way - n * dot(way, n));
    // Locks in the shade of others give hair its depth; some light comes through them.
    float sun = mix(.2, 1.0, sunlight(place + uSun * mix(.3, .006, uShadesItself), mix(.0006, .00001, uShadesItself)));
    vec3 light = uSunColour * sun * shone(c, n, along, view, uSun, texel.rg);
    for (int i = 0; i < uMasts; i++) light += uOtherColours[i].rgb * shone(c, n, along, view, uOthers[i].xyz, texel.rg);
    light += 1.15 * c * ambient(n) + uSkyColour * (.022 * (1.0 + n.y) * sheen(along, normalize(view + vec3(0, 1.2, 0)), 9.0) * texel.r * texel.r); // black hair shows its form by the sky on it, not by the lawn
    pixel = finish(light * Matt, distance(place, uEye));
    cover = vec4(min(1.0, (texel.a - .06) * 1.35));
}
