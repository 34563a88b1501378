/*
 * Checks the two renaming utilities one after the other on the same small tree, where the second
 * works on the names left by the first.
 */
namespace Tarnwick.Tests.Vehicles;

using Pelloran.Ironrut;
using Tarnwick.Engine.Rendering;

public sealed class TankAuthoringTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ObjectsAreNumberedDepthFirstAndBoxesAreSortedByTheirMeshes()
    {
        var root = new SceneObject("Root");
        (Mesh first, Mesh second) = (new Mesh(), new Mesh());
        root.AddChild("a").Add(new MeshVisual { Mesh = second }).SceneObject.AddChild("b");
        root.AddChild("c").Add(new MeshVisual { Mesh = first });

        root.Add(new Utility_Simple_Rename_Unit()).Rename();
        Assert.Equal(["Root", "Tank (1)", "Tank (2)", "Tank (3)"], root.Transform.Tree().Select(node => node.Name));

        // The object c carries the first mesh, so it becomes Box_1 and moves ahead of a, which
        // becomes Box_2. The meshless b keeps its name and stays under a.
        root.Add(new Utility_Rename_Sort_Box_Unit { Mesh_1 = first, Mesh_2 = second }).Rename();
        Assert.Equal(["Root", "Box_1", "Box_2", "Tank (2)"], root.Transform.Tree().Select(node => node.Name));
    }
}
