// SHADED is varnished and takes the shadows of figures: a driver without a card would work that out for everything else too.
in vec3 place;
in vec3 normal;
in vec4 colour;
in vec2 skin;
uniform sampler2D uSkin;
uniform vec4 uTint;     // the last number is light of its own
uniform vec2 uOffset;
uniform float uKept;    // 1 where the colour shows in a picture of warmth too
uniform float uIsFar;   // 1 for what stands round the field: ball and stumps are in focus unless they are many times as far away
out vec4 pixel;

void main()
{
    vec3 texel = texture(uSkin, skin + uOffset).rgb;
    vec3 c = colour.rgb * uTint.rgb * texel * texel;
    vec3 n = normalize(normal), light = c * uTint.a;
    float sun = colour.a;
#ifdef SHADED
    sun *= sunlight(place, .0012);
    vec3 view = normalize(uEye - place);
    light += Matt * (uSunColour * (sun * max(dot(n, uSun), 0.0) * highlight(n, view, uSun, .3)) + surroundings(n, view, .3));
#endif
    pixel = finish(light + lit(c, n, sun, colour.a), distance(place, uEye));
    float near = mix(pixel.a, 1.0, clamp(pixel.a * 10.0 - 7.0, 0.0, 1.0));
    pixel.a = uKept > .5 ? .5 : mix(near, min(pixel.a, .985), uIsFar);
}
