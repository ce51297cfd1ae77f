layout(location = 0) in vec2 aPlace;
uniform vec2 uRows;     // where the triangle begins in the picture, and how far it reaches up or down from there
out vec2 at;

void main()
{
    vec2 place = vec2(aPlace.x, uRows.x + (aPlace.y + 1.0) * uRows.y);
    at = place * .5 + .5;
    gl_Position = vec4(place, 0, 1);
}
