// Mirrors UiVertex.
layout(location = 0) in vec4 place;     // xy: pixels; zw: texture coordinates
layout(location = 1) in vec4 color;
layout(location = 2) in vec4 box;       // xy: from the middle of the rounded box; zw: its half size
layout(location = 3) in vec4 style;     // corner radius, rim width, softness, source

uniform vec4 screen;

out vec4 tint;
out vec2 uv;
out vec2 fromMiddle;
flat out vec2 halfSize;
flat out vec4 look;

void main()
{
    gl_Position = vec4(place.xy / screen.xy * 2.0 - 1.0, 0.0, 1.0);
    tint = color;
    uv = place.zw;
    fromMiddle = box.xy;
    halfSize = box.zw;
    look = style;
}
