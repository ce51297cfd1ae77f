// Grass on a bank: worn and shaded as its painting tells, with the grain of the lawn's own grass.
in vec3 place;
in vec3 normal;
in vec4 colour;
in vec2 skin;
uniform sampler2D uSkin;
uniform sampler2D uGrass;   // see GrassPaint
out vec4 pixel;

void main()
{
    vec3 texel = texture(uSkin, skin).rgb, grain = texture(uGrass, place.xz * .27).rgb * 2.8 + .2;
    pixel = finish(lit(texel * texel * grain, normalize(normal), colour.a, colour.a), distance(place, uEye));
    pixel.a = min(pixel.a, .985);
}
