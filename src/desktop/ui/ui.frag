uniform sampler2D atlas;
uniform sampler2D picture;

in vec4 tint;
in vec2 uv;
in vec2 fromMiddle;
flat in vec2 halfSize;
flat in vec4 look;      // corner radius, rim width, softness, source

out vec4 result;

float boxCoverage()
{
    vec2 corner = abs(fromMiddle) - halfSize + look.x;
    float outside = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - look.x;
    float coverage = saturated(0.5 - outside / look.z);

    // A wide edge is a shadow's, which should fade without a visible end.
    if (look.z > 1.0)
        coverage = coverage * coverage * (3.0 - 2.0 * coverage);

    return look.y > 0.0 ? coverage * saturated(0.5 + outside + look.y) : coverage;
}

void main()
{
    result = tint;
    if (look.w > 1.5)
        result *= texture(picture, uv);
    else if (look.w > 0.5)
        result.a *= textureLod(atlas, uv, 0.0).r;

    if (halfSize.x > 0.0)
        result.a *= boxCoverage();
}
