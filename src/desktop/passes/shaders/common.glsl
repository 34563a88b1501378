// Mirrors ViewUniforms. Lighting is done in linear light, with a gamma of 2 because squares and roots are cheap.
layout(std140) uniform View
{
    mat4 worldToClip;
    mat4 worldToShadow[3];
    vec4 shadowTexels;      // the width in metres of a texel of each map; w: the number of maps
    vec4 eye;               // w: 0 for an orthographic view, whose xyz then points to the eye
    vec4 viewRight;         // the three span the view at one metre ahead
    vec4 viewUp;            // a clip depth z lies viewUp.w / (z - viewRight.w) metres ahead
    vec4 viewForward;
    vec4 toSun;
    vec4 sunColor;          // linear
    vec4 ambientAbove;      // linear
    vec4 ambientBelow;      // linear
    vec4 zenith;            // w: stars
    vec4 horizon;
    vec4 nadir;
    vec4 cloudColor;        // w: cover
    vec4 fog;               // start, 1 / depth; z: the time; w: the number of lamps
    vec4 lampPlace[8];      // w: 1 / range squared
    vec4 lampColor[8];      // linear; w: the offset of the cone's fade
    vec4 lampCone[8];       // the axis, scaled by the steepness of the cone's fade
};

float saturated(float value) { return clamp(value, 0.0, 1.0); }

vec3 skyGradient(float height)
{
    float haze = 1.0 - saturated(height);
    haze *= haze;
    return mix(mix(zenith.rgb, horizon.rgb, haze * haze), nadir.rgb, saturated(-height * 3.0 - 0.3));
}
