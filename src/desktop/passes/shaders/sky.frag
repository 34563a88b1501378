in vec3 ray;
out vec4 result;

uniform sampler2D image;    // cloud density in red, and in green the same field blurred

float scatter(vec3 cell) { return fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453); }

float stars(vec3 direction)
{
    vec3 cell = floor(direction * 110.0);
    float brightness = saturated(scatter(cell) * 28.0 - 27.0);
    return brightness * (1.0 - smoothstep(0.05, 0.32, length(direction * 110.0 - cell - 0.5))) * saturated(direction.y * 5.0);
}

vec2 texel(ivec2 place) { return texelFetch(image, place & (textureSize(image, 0) - 1), 0).rg; }

// The texture unit may blend with 8 bits, too few for the steep edge of a cloud: it would show a grid.
vec2 cloudDensity(vec2 place)
{
    place = place * vec2(textureSize(image, 0)) - 0.5;
    ivec2 corner = ivec2(floor(place));
    vec2 share = fract(place);
    return mix(
        mix(texel(corner), texel(corner + ivec2(1, 0)), share.x),
        mix(texel(corner + ivec2(0, 1)), texel(corner + ivec2(1, 1)), share.x), share.y);
}

void main()
{
    vec3 direction = normalize(ray);
    vec3 sky = skyGradient(direction.y);

    float sunward = saturated(dot(direction, toSun.xyz));
    float aboveHorizon = saturated(direction.y * 12.0);
    float glow = 0.22 / (1.0 + (1.0 - sunward) * 40.0) + 0.5 / (1.0 + (1.0 - sunward) * 900.0);
    sky += sqrt(sunColor.rgb) * (glow + smoothstep(0.99925, 0.99945, sunward)) * aboveHorizon;

#ifdef Starry
    sky += stars(direction) * zenith.w * 1.5;
#endif

    // The clouds lie on a shallow dome. Their underside is the side nearer the horizon.
    vec2 overhead = direction.xz / (max(direction.y, 0.0) + 0.28) * 0.2;
    vec2 drift = vec2(0.0016, 0.0007) * fog.z;
    vec2 density = cloudDensity(overhead + drift);
    float threshold = mix(0.95, 0.15, cloudColor.w);
    float cloud = smoothstep(threshold, threshold + 0.07, density.r) * smoothstep(0.02, 0.2, direction.y);
#ifdef Fine
    float shade = smoothstep(-0.06, 0.2, textureLod(image, overhead * 0.96 + drift, 0.0).g - density.g);
#else
    float shade = smoothstep(0.05, 0.5, density.g - threshold);
#endif
    sky = mix(sky, cloudColor.rgb * mix(vec3(1.0), mix(horizon.rgb, vec3(0.85), 0.4), shade), cloud * 0.95);

    // A little grain hides the steps of an 8-bit gradient.
    result = vec4(sky + (fract(dot(gl_FragCoord.xy, vec2(0.7549, 0.5698))) - 0.5) / 255.0, 1.0);
}
