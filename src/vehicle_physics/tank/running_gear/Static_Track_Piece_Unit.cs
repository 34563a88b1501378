/*
 * Moves one track piece in two steps, after the frame's other updates. First the place of rest,
 * invisiblePos and invisibleAngY, is renewed: an Anchored piece follows its wheel's height, a
 * Between piece fits itself to its neighbours, and a Sliding one keeps its place. Then Slide draws
 * the piece part of the way to the rear neighbour's place, by the rate that Parent_Script holds
 * for its side. Pieces read each other's places of rest, so these must stay apart from the drawn
 * pose.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// One piece of a drawn track. It has a place of rest, which may ride on a road wheel, and slides from there to the next.
/// </summary>
public sealed class Static_Track_Piece_Unit : TrackSideUnit
{
    public const int Sliding = 0;
    public const int Anchored = 1;
    public const int Between = 2;

    private const float Roll = 270f;
    private const float LinkStrength = 100_000f;

    public Static_Track_Parent_Unit Parent_Script = null!;
    public int Type = Sliding;
    public Static_Track_Piece_Unit Front_Script = null!;
    public Static_Track_Piece_Unit Rear_Script = null!;
    public string Anchor_Name = "";
    public string Anchor_Parent_Name = "";
    public Transform? Anchor_Transform;
    public bool Simple_Flag;

    /// <summary>180 on the upper run, where the pieces point backwards.</summary>
    public float Invert_Angle;

    public float Half_Length;
    public int Pieces_Count;

    private Vector3 invisiblePos;
    private float invisibleAngY;
    private float heightOverAnchor;
    private (Vector3 Position, float Angle) shown;

    protected override bool VanishesWithTrack => true;

    /// <summary>
    /// Leads from the middle of the piece to its front end, in the plane of x (up) and z: at angle
    /// 0 it is (0, 0, Half_Length).
    /// </summary>
    private Vector3 HalfSpan
    {
        get
        {
            (float sin, float cos) = MathF.SinCos(invisibleAngY * Maths.DegreesToRadians);
            return new Vector3(sin, 0f, cos) * Half_Length;
        }
    }

    /// <summary>Lays a chain of loose copies where the track was, open at this piece.</summary>
    public void Start_Breaking(float lifeTime)
    {
        Parent_Script.Rate_L = Parent_Script.Rate_R = 0f;
        SceneObject? previous = null;
        Static_Track_Piece_Unit piece = this;
        // Walks forwards from this piece and hinges each copy to the next; the last is not tied to
        // the first, so 80 pieces get 79 hinges.
        for (int i = 0; i < Pieces_Count; i++, piece = piece.Front_Script)
        {
            SceneObject copy = piece.SceneObject.Instantiate(Transform.Parent);
            // Duplicated must run before the hinge is made, as it adds the Body that ConnectedBody
            // looks up.
            copy.SendDown(nameof(Duplicated));
            copy.Destroy(lifeTime);
            previous?.Add(new Hinge
            {
                Anchor = Vector3.Forward * Half_Length,
                Axis = Vector3.Right,
                BreakForce = LinkStrength,
                ConnectedBody = copy.Get<Body>(),
            });
            previous = copy;
        }
    }

    public void Duplicated()
    {
        // A loose copy leaves the tank's hierarchy, or it would be carried along with the hull.
        Transform.SetParent(null);
        Get<MeshVisual>()?.IsEnabled = true;
        SceneObject.Add(new Body { Mass = Parent_Script.Mass, Interpolates = true });
        GetAll<Collider>().ForEach(collider => collider.IsEnabled = true);
        SceneObject reinforce = SceneObject.AddChild("Reinforce");
        reinforce.Layer = LayerUtility.TankReinforceLayer;
        reinforce.Add(new SphereCollider { Radius = 2f * Half_Length });
        DestroyComponentNow();
    }

    // Not at the start: by then a neighbour may already be asking for it.
    protected override void WhenCreated() => (invisiblePos, invisibleAngY) = shown = (Transform.LocalPosition, Transform.LocalAngles.Y);

    protected override void WhenStarted()
    {
        if (Type != Anchored)
            return;

        Anchor_Transform ??= ReferenceWheel.Find(Transform.Parent?.Parent, Anchor_Parent_Name, Anchor_Name);
        if (Anchor_Transform is null)
        {
            Log.Warning($"'Anchor_Transform' cannot be found in {SceneObject.Name}.");
            Type = Between;
            return;
        }

        // Stays fixed from here on: a piece at x -0.9 under a wheel at -0.5 gets -0.4, and rises
        // to -0.85 when the wheel rises to -0.45.
        heightOverAnchor = invisiblePos.X - Anchor_Transform.LocalPosition.X;
    }

    protected override void AfterUpdates()
    {
        if (!Parent_Script.Is_Visible)
            return;

        if (Type == Anchored)
            RideOnAnchor();
        else if (Type == Between)
            HangBetweenNeighbours();

        Slide(Is_Left ? Parent_Script.Rate_L : Parent_Script.Rate_R);
    }

    private void RideOnAnchor()
    {
        invisiblePos.X = Anchor_Transform!.LocalPosition.X + heightOverAnchor;
        // Only the angle that SpanTheGap sets is wanted here, so the position it returns is
        // dropped.
        if (!Simple_Flag)
            SpanTheGap();
    }

    private void HangBetweenNeighbours()
    {
        invisiblePos = Simple_Flag ? (Front_Script.invisiblePos + Rear_Script.invisiblePos) / 2f : SpanTheGap();
        if (Simple_Flag)
            invisibleAngY = Maths.LerpAngle(Rear_Script.invisibleAngY, Front_Script.invisibleAngY, 0.5f);
    }

    /// <summary>Turns the piece along the gap that its neighbours leave, and gives the middle of that gap.</summary>
    private Vector3 SpanTheGap()
    {
        Vector3 front = Front_Script.invisiblePos - Front_Script.HalfSpan;
        Vector3 rear = Rear_Script.invisiblePos + Rear_Script.HalfSpan;
        // Atan gives only -90 to 90 degrees, so Invert_Angle turns the piece round on the upper
        // run: a gap of 0.1 in x and -0.1 in z gives -45 + 180 = 135. With equal z the division
        // would be by zero, so the old angle stays.
        if (front.Z != rear.Z)
            invisibleAngY = MathF.Atan((front.X - rear.X) / (front.Z - rear.Z)) * Maths.RadiansToDegrees + Invert_Angle;

        return (front + rear) / 2f;
    }

    private void Slide(float rate)
    {
        (Vector3, float) wanted =
            (Maths.Lerp(invisiblePos, Rear_Script.invisiblePos, rate), Maths.LerpAngle(invisibleAngY, Rear_Script.invisibleAngY, rate));
        // The transform is not written while the blended place and angle are the same as last
        // time.
        if (wanted == shown)
            return;

        shown = wanted;
        Transform.SetLocalPose(shown.Position, Quaternion.FromAngles(0f, shown.Angle, Roll));
    }
}
