in vec3 place;
in vec3 normal;
in vec2 skin;
uniform sampler2D uSkin; // colour; how surely a hair is there
out vec4 pixel;

// A hair shines where it lies across the light's way to the eye: a band over all hairs, not a spot.
float sheen(vec3 along, vec3 half_, float sharp)
{
    float d = dot(along, half_);
    return exp2(-sharp * d * d);
}

vec3 shone(vec3 colour, vec3 n, vec3 along, vec3 view, vec3 towards, vec3 light)
{
    float facing = dot(n, towards), across = dot(along, towards);
    vec3 both = normalize(view + towards), tilted = n * .10;
    float diffuse = clamp(.78 * facing + .22, 0.0, 1.0) * (.55 + .45 * sqrt(max(1.0 - across * across, 0.0)));
    float shown = clamp(facing * 2.0 + .4, 0.0, 1.0);
    vec2 bands = vec2(sheen(normalize(along - tilted), both, 90.0), sheen(normalize(along + tilted), both, 22.0)) * shown;
    return light * (colour * (diffuse + .55 * bands.y + .7 * bands.x) + .018 * bands.x + .006 * bands.y);
}

void main()
{
    vec4 texel = texture(uSkin, skin);
    if (texel.a < .42) discard;
    vec3 c = texel.rgb * texel.rgb, n = normalize(normal), view = normalize(uEye - place);
    // Hairs run along the texture's height.
    float right = dFdx(skin.x), up = dFdy(skin.x);
    vec3 along = dFdx(place) * up - dFdy(place) * right;
    along = normalize(along - n * dot(along, n) + vec3(0, 1e-9, 0)); // no band shows where it bends
    along *= dFdx(skin.y) * up - dFdy(skin.y) * right < 0.0 ? -1.0 : 1.0;
    float sun = mix(.45, 1.0, sunlight(place + uSun * .3, .0006));
    vec3 light = shone(c, n, along, view, uSun, uSunColour * sun);
    for (int i = 0; i < uMasts; i++) light += shone(c, n, along, view, uOthers[i].xyz, uOtherColours[i].rgb);
    vec3 sky = mix(uEarthColour, uSkyColour, n.y * .42 + .5) + (uSkyColour + uEarthColour) * .38;
    light += c * sky;
    light /= 1.0 + .5 * dot(light, vec3(.35, .55, .10));
    pixel = finish(light, distance(place, uEye));
}
