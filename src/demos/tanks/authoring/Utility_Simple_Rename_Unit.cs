namespace Pelloran.Ironrut;

/// <summary>A tool for making templates and scenes: numbers all objects below its own.</summary>
public sealed class Utility_Simple_Rename_Unit : Component
{
    public string Base_Name = "Tank";

    public void Rename()
    {
        foreach ((int index, Transform node) in Transform.Tree().Index().Skip(1))
            node.SceneObject.Name = $"{Base_Name} ({index})";
    }
}
