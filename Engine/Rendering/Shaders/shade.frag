uniform vec4 uChannel;
out vec4 pixel;

void main() { pixel = uChannel; }
