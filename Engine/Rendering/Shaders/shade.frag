uniform vec4 uChannel;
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
    pixel = uChannel;
}
