namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>For a track of two alternating kinds of piece: swaps this piece's mesh each time it jumps back to its place.</summary>
public sealed class Static_Track_Switch_Mesh_Unit : TrackSideUnit
{
    public Static_Track_Piece_Unit Piece_Script = null!;
    public Static_Track_Parent_Unit Parent_Script = null!;
    public MeshVisual This_MeshFilter = null!;
    public Mesh? Mesh_A;
    public Mesh? Mesh_B;

    public void Duplicated() => DestroyComponentNow();

    protected override void AfterUpdates()
    {
        if (Piece_Script.IsEnabled)
            This_MeshFilter.Mesh = (Is_Left ? Parent_Script.Switch_Mesh_L : Parent_Script.Switch_Mesh_R) ? Mesh_A : Mesh_B;
    }
}
