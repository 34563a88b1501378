namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A part that the build tool and the map editor place.</summary>
public sealed class BuildEntity : ResourceEntity;

/// <summary>Something to wear.</summary>
public sealed class ClothEntity : ResourceEntity;

/// <summary>A skin in the wardrobe.</summary>
public sealed class SkinEntity : ResourceEntity;

/// <summary>Something to fight with.</summary>
public sealed class WeaponEntity : ResourceEntity;

/// <summary>A floor or paint material of the map editor.</summary>
public sealed class MaterialEntity : ResourceEntity;
