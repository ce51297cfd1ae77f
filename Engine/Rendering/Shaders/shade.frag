in vec3 place;
uniform vec4 uChannel;
uniform float uHeights;     // how much of the last colour a metre above the ground gives
out vec4 pixel;
#ifdef HAIR
in vec2 skin;
uniform sampler2D uSkin;
#endif

void main()
{
#ifdef HAIR
    if (texture(uSkin, skin).a < .5) discard;
#endif
    pixel = vec4(uChannel.rgb, max(uChannel.a, place.y * uHeights));
}
