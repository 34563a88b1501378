/*
 * Lifts groups of mesh vertices by as much as their wheels have moved from the height the mesh was
 * made for. The arrays run in parallel, so each anchor needs an entry at its index in both
 * Initial_Pos_Array and Movable_Vertices_List. WhenStarted looks up unset anchors and saves the
 * unbent vertices; EachFrame measures the lifts and, if one has changed enough, rebuilds the mesh
 * from those vertices.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>Bends a scrolling track's mesh over the road wheels.</summary>
public sealed class Track_Deform_Unit : PausableUnit
{
    /// <summary>The mesh is sent to the graphics card again only when a wheel has moved further than this.</summary>
    private const float NoticeableLift = 0.004f;

    public Transform?[] Anchor_Array = [];
    public string[] Anchor_Names = [];
    public string[] Anchor_Parent_Names = [];

    /// <summary>The local x of each anchor, for which the mesh was made.</summary>
    public float[] Initial_Pos_Array = [];

    public IntArray[] Movable_Vertices_List = [];

    private MainBody_Setting_Unit? bodyScript;
    private Mesh mesh = null!;
    private Vector3[] Initial_Vertices = [];
    private float[] lifts = [];

    protected override void WhenStarted()
    {
        for (int i = 0; i < Anchor_Array.Length; i++)
        {
            if (Anchor_Array[i] is not null)
                continue;

            if (string.IsNullOrEmpty(Anchor_Names.ElementAtOrDefault(i)) || string.IsNullOrEmpty(Anchor_Parent_Names.ElementAtOrDefault(i)))
            {
                Log.Error("Anchor wheels of Scroll Track are not assigned.");
                DestroyComponent();
                return;
            }

            Anchor_Array[i] = ReferenceWheel.Find(Transform.Parent, Anchor_Parent_Names[i], Anchor_Names[i]);
        }

        mesh = Require<MeshVisual>().OwnMesh();
        (Initial_Vertices, lifts) = ([.. mesh.Positions], new float[Anchor_Array.Length]);
        bodyScript = GetInParents<MainBody_Setting_Unit>();
    }

    protected override void EachFrame()
    {
        if (bodyScript is not { Visible_Flag: true } || !MeasureLifts())
            return;

        // Starts from the unbent shape, or each lift would add to the one before; a vertex listed
        // under two wheels gets both lifts.
        Initial_Vertices.CopyTo(mesh.Positions, 0);
        for (int i = 0; i < lifts.Length; i++)
        {
            foreach (int vertex in Movable_Vertices_List[i].intArray)
                mesh.Positions[vertex].Y += lifts[i];
        }

        mesh.MarkChanged();
    }

    private bool MeasureLifts()
    {
        bool hasChanged = false;
        for (int i = 0; i < lifts.Length; i++)
        {
            // An anchor that is missing or gone gives null, and so a lift of 0.
            float lift = Anchor_Array[i].IfAlive()?.LocalPosition.X - Initial_Pos_Array[i] ?? 0f;
            // Compares with the last lift used, so slow moves still add up: from 0, 0.003 is
            // ignored but 0.005 is taken.
            if (MathF.Abs(lift - lifts[i]) > NoticeableLift)
                (lifts[i], hasChanged) = (lift, true);
        }

        return hasChanged;
    }
}

/// <summary>The vertices that follow one wheel.</summary>
[Shared]
public sealed record IntArray(int[] intArray);
