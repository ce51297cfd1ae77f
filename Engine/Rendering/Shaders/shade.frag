in vec3 place;
uniform vec4 uChannel;
uniform float uHeights;     // how much of the last colour a metre above the ground gives
out vec4 pixel;

void main() { pixel = vec4(uChannel.rgb, max(uChannel.a, place.y * uHeights)); }
