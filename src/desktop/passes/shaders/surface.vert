layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in vec4 boneIndices;
layout(location = 5) in vec4 boneShares;
layout(location = 6) in mat4 instanceToWorld;
layout(location = 10) in vec4 tint;
layout(location = 11) in float firstBone;

uniform samplerBuffer bones;
uniform vec4 color;
uniform vec4 tiling;        // scale, offset
uniform vec4 finish;        // gloss, metal, vertex colour as tint, vertex colour as dent mask
uniform vec4 nudge;         // a shift on screen, and in z metres towards the eye

out vec3 worldPosition;
out vec3 worldNormal;
out vec4 baseColor;
out vec3 restPosition;
out vec3 mapPosition;
out vec3 mapNormal;

mat4 bone(float index)
{
    int at = int(firstBone + index + 0.5) * 4;
    return mat4(texelFetch(bones, at), texelFetch(bones, at + 1), texelFetch(bones, at + 2), texelFetch(bones, at + 3));
}

#ifdef Collapsing
uniform vec4 paintMarks[96];
uniform int paintCount;
uniform vec4 collapsePoint;

// How far the marks sink this vertex, in the mesh's own metres. A hollow is wider than its mark, or it would miss every vertex.
float sinking()
{
    float deepest = 0.0;
    for (int i = 0; i < paintCount * 3; i += 3)
    {
        float radius = paintMarks[i].w;
        float hollow = 1.0 - smoothstep(0.0, 2.0 * radius, distance(position, paintMarks[i].xyz));
        float isHardEdged = step(0.5, paintMarks[i + 2].w);
        deepest = max(deepest, 0.8 * radius * hollow * isHardEdged * paintMarks[i + 1].a);
    }
    return deepest;
}
#endif

void main()
{
#ifdef Skinned
    mat4 toWorld = bone(boneIndices.x) * boneShares.x + bone(boneIndices.y) * boneShares.y
        + bone(boneIndices.z) * boneShares.z + bone(boneIndices.w) * boneShares.w;
#else
    mat4 toWorld = instanceToWorld;
#endif
    worldPosition = (toWorld * vec4(position, 1.0)).xyz;

#ifdef Collapsing
    vec3 inwards = collapsePoint.xyz - worldPosition;
    worldPosition += inwards * min(sinking() * length(toWorld[0].xyz) / max(length(inwards), 1e-5), 1.0);
#endif

#ifdef Silhouette
    gl_Position = worldToClip * vec4(worldPosition + normalize(eye.xyz - worldPosition * eye.w) * nudge.z, 1.0);
    gl_Position.xy += nudge.xy * gl_Position.w;
#else
    gl_Position = worldToClip * vec4(worldPosition, 1.0);

    // The cofactors keep normals upright under uneven scale, and exist even where a scale is zero.
    mat3 axes = mat3(toWorld);
    mat3 cofactors = mat3(cross(axes[1], axes[2]), cross(axes[2], axes[0]), cross(axes[0], axes[1]));
    vec3 turned = cofactors * normal * (dot(axes[0], cofactors[0]) < 0.0 ? -1.0 : 1.0);
    worldNormal = turned * inversesqrt(max(dot(turned, turned), 1e-30));

    const vec3 scrapedMetal = vec3(0.36, 0.35, 0.35);
    float dent = finish.w * (1.0 - min(vertexColor.r, min(vertexColor.g, vertexColor.b)));
    baseColor = color * tint * mix(vec4(1.0), vertexColor, finish.z);
    baseColor.rgb = mix(baseColor.rgb, scrapedMetal, dent * 0.75);
    restPosition = position;

#if defined(WorldMapped)
    mapPosition = worldPosition;
    mapNormal = worldNormal;
#elif defined(ObjectMapped)
    mapPosition = position * vec3(length(axes[0]), length(axes[1]), length(axes[2]));
    mapNormal = normal;
#else
    mapPosition = vec3(uv, 0.0);
    mapNormal = normal;
#endif
#endif
}
