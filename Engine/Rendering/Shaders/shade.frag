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
    // Its depth tells how much of a shadow on the ground is lost on the way there: see GroundShadows.
    pixel = uChannel * max(.3, 1.0 - (gl_FragCoord.z * 2.0 - 1.0) / gl_FragCoord.w);
}
