namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>A tool for making templates and scenes: names the boxes below its object after their meshes, and sorts by name.</summary>
public sealed class Utility_Rename_Sort_Box_Unit : Component
{
    public Mesh? Mesh_1;
    public Mesh? Mesh_2;
    public Mesh? Mesh_3;
    public string Name_1 = "Box_1";
    public string Name_2 = "Box_2";
    public string Name_3 = "Box_3";

    public void Rename()
    {
        foreach (Transform box in Transform.Tree().Skip(1))
        {
            if (box.Get<MeshVisual>()?.Mesh is { } mesh)
                box.SceneObject.Name = mesh == Mesh_1 ? Name_1 : mesh == Mesh_2 ? Name_2 : mesh == Mesh_3 ? Name_3 : box.Name;
        }

        Sort();
    }

    public void Sort()
    {
        foreach (Transform node in Transform.Tree().OrderBy(node => node.Name, StringComparer.CurrentCulture))
        {
            if (node.Parent is { } parent)
                node.SiblingIndex = parent.Children.Count - 1;
        }
    }
}
