namespace Pelloran.Ironrut;

/// <summary>
/// Holds both tracks as separate pieces. A piece only ever slides as far as its neighbour's place and then jumps back, which looks like
/// a running track. Like all holders, it is rolled so that its x points up and its y along the axles.
/// </summary>
public sealed class Static_Track_Parent_Unit : PausableUnit
{
    public Transform? Reference_L;
    public Transform? Reference_R;
    public string Reference_Name_L = "";
    public string Reference_Name_R = "";
    public string Reference_Parent_Name_L = "";
    public string Reference_Parent_Name_R = "";

    /// <summary>Of one piece.</summary>
    public float Length;

    public float Radius_Offset;

    /// <summary>Of a piece that has come off.</summary>
    public float Mass = 30f;

    /// <summary>A track moves by at most this share of a piece in a frame, or it would seem to stand still or run backwards.</summary>
    public float Anti_Stroboscopic_Min = 0.125f;

    public float Anti_Stroboscopic_Max = 0.375f;

    /// <summary>How far the pieces have slid towards their neighbours' places.</summary>
    public float Rate_L;

    public float Rate_R;
    public bool Switch_Mesh_L;
    public bool Switch_Mesh_R;

    private MainBody_Setting_Unit? bodyScript;
    private ReferenceWheel leftWheel = null!;
    private ReferenceWheel rightWheel = null!;

    public float Reference_Radius_L => leftWheel.Radius + Radius_Offset;

    public float Reference_Radius_R => rightWheel.Radius + Radius_Offset;

    public float Delta_Ang_L { get; private set; }

    public float Delta_Ang_R { get; private set; }

    public bool Is_Visible => bodyScript is { Visible_Flag: true };

    protected override void WhenStarted()
    {
        Reference_L ??= ReferenceWheel.Find(Transform.Parent, Reference_Parent_Name_L, Reference_Name_L);
        Reference_R ??= ReferenceWheel.Find(Transform.Parent, Reference_Parent_Name_R, Reference_Name_R);
        if (Reference_L is null || Reference_R is null)
        {
            Log.Error("'Reference wheels' for Static_Track cannot be found.");
            IsEnabled = false;
            return;
        }

        (leftWheel, rightWheel) = (new ReferenceWheel(Reference_L), new ReferenceWheel(Reference_R));
        bodyScript = GetInParents<MainBody_Setting_Unit>();
        bodyScript?.GetAllInChildren<Static_Wheel_Parent_Unit>().ForEach(wheels => wheels.Follow(this));
    }

    protected override void EachFrame()
    {
        if (!Is_Visible)
            return;

        float cap = Chance.Range(Anti_Stroboscopic_Min, Anti_Stroboscopic_Max);
        Delta_Ang_L = Speed_Control(leftWheel, cap, ref Rate_L, ref Switch_Mesh_L);
        Delta_Ang_R = Speed_Control(rightWheel, cap, ref Rate_R, ref Switch_Mesh_R);
    }

    private float Speed_Control(ReferenceWheel wheel, float cap, ref float rate, ref bool switchMesh)
    {
        float degreesAPiece = Length / (wheel.Radius + Radius_Offset) * Maths.RadiansToDegrees;
        float delta = Maths.Clamp(wheel.TakeTurn(), -degreesAPiece * cap, degreesAPiece * cap);
        rate += delta / degreesAPiece;
        if (rate is < 0f or > 1f)
            (rate, switchMesh) = (Maths.Repeat(rate, 1f), !switchMesh);

        return delta;
    }
}
