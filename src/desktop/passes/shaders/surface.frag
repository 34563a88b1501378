uniform vec4 color;
out vec4 result;

#ifdef Silhouette
void main() { result = vec4(color.rgb * color.a, color.a); }
#else

in vec3 worldPosition;
in vec3 worldNormal;
in vec4 baseColor;
in vec3 restPosition;
in vec3 mapPosition;
in vec3 mapNormal;

uniform sampler2D image;
uniform sampler2DArrayShadow shadows;
uniform sampler2D solidDepth;
uniform vec4 tiling;
uniform vec4 finish;
uniform vec4 emission;      // linear
uniform vec4 blending;      // 1 in x if solid, in y if additive, in z if back faces are shown; w: softness in metres
uniform vec4 paintFill;
uniform vec4 paintMarks[96]; // three for each mark: centre and radius, colour, stroke and shape
uniform int paintCount;

vec4 textureColor()
{
#if defined(UvMapped)
    return texture(image, mapPosition.xy * tiling.xy + tiling.zw);
#elif defined(WorldMapped) || defined(ObjectMapped)
    // One sample, along the axis that the surface faces most. The bias keeps 45-degree slopes from flickering between two.
    vec3 facing = abs(mapNormal) * vec3(1.03, 1.1, 1.0);
    vec2 at = facing.y > max(facing.x, facing.z) ? mapPosition.xz : facing.x > facing.z ? mapPosition.zy : mapPosition.xy;
    return texture(image, at * tiling.xy + tiling.zw, -0.5);
#else
    return vec4(1.0);
#endif
}

// Smooth lumps from about -1 to 1.
float lumps(vec3 at)
{
    vec3 waves = sin(at + 1.3 * sin(at.yzx * 1.37 + 1.7));
    return (waves.x + waves.y + waves.z) * 0.42;
}

vec3 painted(vec3 surface)
{
    surface = mix(surface, paintFill.rgb, paintFill.a);
    for (int i = 0; i < paintCount * 3; i += 3)
    {
        vec3 offset = restPosition - paintMarks[i].xyz;
        vec4 stroke = paintMarks[i + 2];
        float along = saturated(dot(offset, stroke.xyz) / max(dot(stroke.xyz, stroke.xyz), 1e-10));
        float reach = length(offset - stroke.xyz * along) / paintMarks[i].w;
        if (reach > 1.3)
            continue;

        vec3 grain = restPosition / paintMarks[i].w + paintMarks[i].xyz * 37.0;
        float ragged = reach + 0.24 * lumps(grain * 3.5);
        float droplets = smoothstep(0.72, 0.8, lumps(grain * 8.0)) * (1.0 - smoothstep(1.1, 1.3, reach));
        float cover = stroke.w < 0.5 ? 1.0 - smoothstep(0.1, 1.0, ragged) : max(1.0 - smoothstep(0.72, 0.8, ragged), droplets);
        float depth = stroke.w > 1.5 ? mix(0.2, 1.0, smoothstep(0.25, 0.42, reach)) : mix(0.82, 1.0, saturated(ragged));
        surface = mix(surface, paintMarks[i + 1].rgb * depth, cover * paintMarks[i + 1].a);
    }
    return surface;
}

// The average over three texels by three. Each look-up blends two by two, so four that are placed and weighted right cover them all.
float softShadow(vec3 at, float map)
{
    vec2 size = vec2(textureSize(shadows, 0).xy);
    vec2 corner = floor(at.xy * size - 0.5);
    vec2 past = at.xy * size - 0.5 - corner;
    vec2 low = (corner - 0.5 + 1.0 / (2.0 - past)) / size;
    vec2 high = (corner + 1.5 + past / (1.0 + past)) / size;
    vec2 share = (1.0 + past) / 3.0;
    return mix(
        mix(texture(shadows, vec4(low, map, at.z)), texture(shadows, vec4(high.x, low.y, map, at.z)), share.x),
        mix(texture(shadows, vec4(low.x, high.y, map, at.z)), texture(shadows, vec4(high, map, at.z)), share.x),
        share.y);
}

// The place in a shadow map, and in w how near that is to its edge. A little above the surface, or it would shadow itself in stripes.
vec4 placeInMap(int map, vec3 normal)
{
    vec3 at = (worldToShadow[map] * vec4(worldPosition + normal * shadowTexels[map] * 2.2, 1.0)).xyz;
    return vec4(at * 0.5 + 0.5, max(max(abs(at.x), abs(at.y)), at.z));
}

float sunlight(vec3 normal)
{
#ifdef Shadowed
    // The finest map that covers the place is chosen first, so that pixels side by side never take turns at the look-ups.
    const float rim = 0.99;
    vec4 at = placeInMap(0, normal);
    float map = 0.0;
    for (int next = 1; next < worldToShadow.length(); next++)
    {
        bool movesOn = at.w > rim && next < int(shadowTexels.w);
        at = movesOn ? placeInMap(next, normal) : at;
        map += float(movesOn);
    }

#ifdef Fine
    float light = softShadow(at.xyz, map);
#else
    float light = texture(shadows, vec4(at.xy, map, at.z));
#endif
    return map + 1.0 < shadowTexels.w ? light : mix(light, 1.0, smoothstep(0.8, rim, at.w));
#else
    return 1.0;
#endif
}

vec3 lamplight(vec3 normal)
{
    vec3 sum = vec3(0.0);
#ifdef Lamplit
    for (int i = 0; i < int(fog.w); i++)
    {
        vec3 toLamp = lampPlace[i].xyz - worldPosition;
        float distanceSquared = max(dot(toLamp, toLamp), 1e-6);
        toLamp *= inversesqrt(distanceSquared);
        float reach = distanceSquared * lampPlace[i].w;
        float fade = saturated(1.0 - reach);
        float cone = saturated(dot(-toLamp, lampCone[i].xyz) + lampColor[i].w);
        sum += lampColor[i].rgb * (fade * fade / (1.0 + 4.0 * reach) * cone * cone * saturated(dot(normal, toLamp) * 0.8 + 0.2));
    }
#endif
    return sum;
}

float solidAhead(int rowsUp)
{
    ivec2 at = clamp(ivec2(gl_FragCoord.xy) + ivec2(0, rowsUp), ivec2(0), textureSize(solidDepth, 0) - 1);
    return viewUp.w / (texelFetch(solidDepth, at, 0).r * 2.0 - 1.0 - viewRight.w);
}

// From 0 where this touches something solid to 1 well in front of it.
float clearance()
{
    // Ground seen at a slant is much nearer than it is along the view. Of two slopes the gentler counts, as the other may be an edge.
    const float flattest = 0.15;
    float solid = solidAhead(0);
    float slope = min(abs(solidAhead(1) - solid), abs(solidAhead(-1) - solid));
    float row = solid * 2.0 * length(viewUp.xyz) / float(textureSize(solidDepth, 0).y);
    float gap = (solid - 1.0 / gl_FragCoord.w) * max(row / length(vec2(row, slope)), flattest);
    return blending.w > 0.0 ? smoothstep(0.0, blending.w, gap) : 1.0;
}

// Leaves mid-tones alone and rolls off towards white, so that sunlit pale things keep their shape.
vec3 toScreen(vec3 light)
{
    const float knee = 0.75;
    vec3 over = max(light - knee, 0.0);
    return sqrt(min(light, knee) + over / (1.0 + over * 3.4));
}

void main()
{
    vec4 surface = baseColor * textureColor();
#ifdef Painted
    surface.rgb = painted(surface.rgb);
#endif
    float opacity = max(surface.a, blending.x);
#ifdef Softened
    opacity *= clearance();
#endif
    vec3 albedo = surface.rgb * surface.rgb;
    vec3 toEye = eye.xyz - worldPosition * eye.w;
    float eyeDistance = length(toEye);

#ifdef Lit
    vec3 normal = normalize(worldNormal) * (gl_FrontFacing ? 1.0 : 1.0 - 2.0 * blending.z);
    float facingSun = dot(normal, toSun.xyz);

    // Rounder than the true cosine, so that walls are nearly as bright as the ground.
    float sun = saturated(facingSun);
    sun *= (1.7 - 0.7 * sun) * sunlight(normal);

    // The ambient light leans to the sun's side, or two shaded walls at a corner would look the same.
    vec3 ambient = mix(ambientBelow.rgb, ambientAbove.rgb, normal.y * 0.5 + 0.5) * (1.0 + 0.16 * min(facingSun, 0.0));
    vec3 light = albedo * (ambient + sunColor.rgb * sun + lamplight(normal));

#ifdef Fine
    toEye /= eyeDistance;
    float gloss = finish.x;
    float metal = finish.y;
    float grazing = pow(1.0 - saturated(dot(normal, toEye)), 4.0);
    float sharpness = exp2(3.0 + gloss * 6.0);
    float highlight = pow(saturated(dot(normal, normalize(toEye + toSun.xyz))), sharpness) * gloss * (0.2 + sharpness * 0.006);

    float mirroredHeight = reflect(-toEye, normal).y;
    float blur = 1.05 - gloss;
    vec3 sky = skyGradient(max(mirroredHeight, 0.0));
    vec3 above = mix(sky * sky, ambientAbove.rgb + sunColor.rgb * 0.4, 0.5);
    vec3 mirrored = mix(ambientBelow.rgb * 0.7, above, smoothstep(-blur, blur, mirroredHeight));
    float mirroring = gloss * gloss * (0.06 + 0.55 * grazing);

    light = mix(light, albedo * mirrored * 1.25, metal * 0.6);
    light = mix(light, mirrored, mirroring) + sunColor.rgb * mix(vec3(1.0), albedo * 2.0, metal) * (highlight * saturated(sun * 3.0));
    opacity = saturated(opacity * (1.0 + 2.0 * mirroring + highlight * sun));
#endif
    vec3 shown = toScreen(light + emission.rgb);
#else
    vec3 shown = sqrt(albedo + emission.rgb);
#endif

    float clarity = 1.0 - saturated((eyeDistance - fog.x) * fog.y);
    shown = mix(horizon.rgb * (1.0 - blending.y), shown, clarity * (0.5 + 0.5 * clarity));
    result = vec4(shown * opacity, opacity * (1.0 - blending.y));
}
#endif
