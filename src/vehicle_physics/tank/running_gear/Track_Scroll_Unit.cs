/*
 * Turns the rotation of one reference wheel into a texture offset, so that the mesh itself stays
 * still. Start-up finds the wheel, takes a material of its own and hands this unit to the wheel
 * groups under the same main body; each frame then publishes the turn in Delta_Ang and scrolls by
 * it, but only while the main body is visible.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>A track that is one mesh, whose texture runs round it.</summary>
public sealed class Track_Scroll_Unit : TrackSideUnit
{
    public Transform? Reference_Wheel;
    public string Reference_Name = "";
    public string Reference_Parent_Name = "";

    /// <summary>Texture lengths for each degree that the wheel turns.</summary>
    public float Scroll_Rate = 0.005f;

    public bool Scroll_Y_Axis;

    private MainBody_Setting_Unit? bodyScript;
    private ReferenceWheel wheel = null!;
    private Material material = null!;
    private float offset;

    public float Delta_Ang { get; private set; }

    public float Reference_Radius => wheel.Radius;

    protected override bool VanishesWithTrack => true;

    protected override void WhenStarted()
    {
        Reference_Wheel ??= ReferenceWheel.Find(Transform.Parent, Reference_Parent_Name, Reference_Name);
        if (Reference_Wheel is null)
        {
            Log.Error("'Reference wheel' for Scroll_Track cannot be found.");
            DestroyComponent();
            return;
        }

        // Must be set before the Follow calls below, because Reference_Radius reads it.
        wheel = new ReferenceWheel(Reference_Wheel);
        material = Require<MeshVisual>().OwnMaterial();
        bodyScript = GetInParents<MainBody_Setting_Unit>();
        bodyScript?.GetAllInChildren<Static_Wheel_Parent_Unit>().ForEach(wheels => wheels.Follow(this));
    }

    protected override void EachFrame()
    {
        if (bodyScript is not { Visible_Flag: true })
            return;

        Delta_Ang = wheel.TakeTurn();
        // Wrapped at one texture length: at a rate of 0.005 a turn of 10 degrees adds 0.05, so
        // 0.98 goes on to 0.03.
        offset = Maths.Repeat(offset + Delta_Ang * Scroll_Rate, 1f);
        material.TextureOffset = Scroll_Y_Axis ? new Vector2(0f, offset) : new Vector2(offset, 0f);
    }
}
