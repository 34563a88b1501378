namespace CodeBase.Gameplay.Sandbox;

using Tarnwick.Engine.Rendering;

/// <summary>Copies how an entity looks, and nothing else of it, in one material. The meshes are shared.</summary>
internal static class VisualCopier
{
    /// <summary>Adds one object for the container under the parent, and one under that for each of its renderers.</summary>
    /// <param name="container">What to copy.</param>
    /// <param name="entity">The transform that the parent stands for.</param>
    /// <param name="parent">Where the copy goes.</param>
    /// <param name="name">The name of the container's copy.</param>
    /// <param name="material">What fills every slot.</param>
    public static List<MeshVisual> Copy(
        MeshRenderersContainer container, Transform entity, Transform parent, string name, Material material)
    {
        Transform root = container.RenderersRoot;
        Transform group = AddTwin(parent, name, root, entity).Transform;
        return [.. container.Renderers.Where(source => source.IsAlive()).Select(source => Copy(source, root, group, material))];
    }

    private static MeshVisual Copy(Visual source, Transform root, Transform group, Material material)
    {
        var copy = new MeshVisual { CastsShadows = false };
        if (source is SurfaceVisual surface)
        {
            copy.Mesh = surface.Mesh;
            copy.Materials = [.. surface.Materials.Select(_ => material)];
        }

        return AddTwin(group, source.SceneObject.Name, source.Transform, root).Add(copy);
    }

    /// <summary>A child that lies in its parent as the original lies in the space.</summary>
    private static SceneObject AddTwin(Transform parent, string name, Transform original, Transform space)
    {
        SceneObject twin = parent.SceneObject.AddChild(
            name, space.PointToLocal(original.Position), space.Rotation.Inverted * original.Rotation);
        twin.Transform.LocalScale = original.WorldScale.DividedBy(space.WorldScale);
        return twin;
    }
}
