/*
 * Tanks are registered through Receive_ID_Script, which creates an image for each, and leave
 * through Remove_ID, which destroys it. After the updates of each frame, Control_Markers goes
 * through the dictionary: FindHull refreshes the cached parts, Dress picks colour, scale and
 * visibility, and Place puts the image at the edge of the screen. WhenCreated must find the canvas
 * before any tank registers, because a tank that comes earlier gets no mark.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Beside the ID manager: keeps a mark for each other tank on the edge of the screen, on the side where that tank is.</summary>
[RunOrder(TankHudUnit.AfterCameras)]
public sealed class UI_Position_Marker_Control_Unit : Component
{
    private const float AttackerScale = 1.5f;
    private const float FarAway = 500f;
    private const float LowestOnSide = 0.2f;
    private const float HighestOnSide = 0.9f;
    private const float QuarterTurn = 90f;

    /// <summary>An image that points down.</summary>
    public SceneObject? Marker_Prefab;

    public string Canvas_Name = "Canvas_Markers";
    public Color Friend_Color = new(0f, 0f, 1f);
    public Color Hostile_Color = new(1f, 0f, 0f);
    public Color Landmark_Color = new(0f, 1f, 0f);
    public float Defensive_Alpha = 0.25f;
    public float Offensive_Alpha = 1f;
    public float Upper_Offset = 96f;
    public float Side_Offset = 96f;
    public float Bottom_Offset = 120f;

    /// <summary>Also marks tanks without an AI, and enemies that are only on patrol.</summary>
    public bool Show_Always = true;

    private readonly Dictionary<ID_Settings_Unit, Position_Marker_Prop> markerDictionary = [];
    private Canvas? canvas;

    public void Receive_ID_Script(ID_Settings_Unit tank)
    {
        // A canvas is looked up only once the prefab is known to be assigned, so a canvas here
        // also means that Marker_Prefab is not null.
        if (canvas is not null)
            markerDictionary[tank] = new Position_Marker_Prop(Marker_Prefab!.Instantiate(canvas.Transform).Require<Image>());
    }

    public void Remove_ID(ID_Settings_Unit tank)
    {
        // A tank that was never registered is ignored.
        if (markerDictionary.Remove(tank, out Position_Marker_Prop? marker))
            marker.Marker_Image.SceneObject.Destroy();
    }

    protected override void WhenCreated()
    {
        // The checks stop at the first failure, and the component then removes itself, as it has
        // nothing to draw with or on.
        string? warning = Marker_Prefab is null ? "Marker template for 'Position Maker' is not assigned."
            : Canvas_Name.Length == 0 ? "Canvas name for 'Position Maker' is not assigned."
            : (canvas = Scene.FindNamed(Canvas_Name)?.Get<Canvas>()) is null ? "Canvas for 'Position Maker' cannot be found."
            : null;
        if (warning is null)
            return;

        Log.Warning(warning);
        DestroyComponent();
    }

    protected override void AfterUpdates() => Control_Markers();

    private void Control_Markers()
    {
        Camera? view = Camera.Main;
        foreach ((ID_Settings_Unit tank, Position_Marker_Prop marker) in markerDictionary)
        {
            // The order matters: FindHull must run before Dress, which reads the AI it caches, and
            // before Place, which needs the hull's transform. A hidden mark keeps its entry and
            // can return in a later frame.
            bool isShown = view is not null && tank.IsAlive() && !tank.Is_Selected && !tank.Transform.IsWreck()
                && marker.FindHull(tank) && Dress(marker, tank.Relationship);
            marker.Marker_Image.IsEnabled = isShown;
            if (isShown)
                Place(marker.Marker_Image.Transform, marker.Body_Transform!.Position, view!);
        }
    }

    /// <returns>Whether the mark is to be seen.</returns>
    private bool Dress(Position_Marker_Prop marker, int relationship)
    {
        (bool hasAI, bool attacks) = (marker.AI_Script is not null, marker.AI_Script?.Action_Type == AI_Unit.Attacking);
        // Tanks of neither side are shown whatever Show_Always says. Only landmarks are
        // recoloured, and the others keep the colour that their image has.
        if (relationship is not (ID_Settings_Unit.Friendly or ID_Settings_Unit.Hostile))
        {
            if (relationship == ID_Settings_Unit.Landmark)
                marker.Marker_Image.Color = Landmark_Color;

            return true;
        }

        bool isHostile = relationship == ID_Settings_Unit.Hostile;
        Color color = isHostile ? Hostile_Color : Friend_Color;
        // The alpha tells an attacking AI from one that is not, while a tank without an AI keeps
        // the alpha of the side's colour.
        marker.Marker_Image.Color = hasAI ? color.WithAlpha(attacks ? Offensive_Alpha : Defensive_Alpha) : color;
        marker.Marker_Image.Transform.LocalScale = new Vector3(isHostile && attacks ? AttackerScale : 1f);
        // With Show_Always off, an enemy must be attacking to be seen, and a friend only needs an
        // AI.
        return Show_Always || (isHostile ? attacks : hasAI);
    }

    /// <summary>
    /// A hull near or beyond the left or right edge gets a mark on that side. Otherwise the mark
    /// keeps the hull's horizontal place, at the top if the hull is ahead and at the bottom if it
    /// is behind. On a screen 1920 wide, a hull behind the camera at 1900 is mirrored to 20, which
    /// is under the default Side_Offset of 96, so its mark goes to the left.
    /// </summary>
    private void Place(Transform marker, Vector3 hull, Camera view)
    {
        (Vector3 seen, Vector2 screen, float ratio) = (view.WorldToScreen(hull), Host.ScreenSize, HudPlaces.Ratio);

        // Behind the camera, left and right change places.
        float x = seen.Z > 0f ? seen.X : screen.X - seen.X;
        // Farther tanks are marked higher on the side: at 250 metres, half of FarAway, the mark is
        // at 0.55 of the screen's height.
        float sideHeight = screen.Y * Maths.Lerp(LowestOnSide, HighestOnSide, Vector3.Distance(view.Transform.Position, hull) / FarAway);
        (Vector2 place, float turn) =
            x < Side_Offset ? (new Vector2(ratio * Side_Offset, sideHeight), -QuarterTurn)
            : x > screen.X - Side_Offset ? (new Vector2(screen.X - ratio * Side_Offset, sideHeight), QuarterTurn)
            : (new Vector2(x, seen.Z > 0f ? screen.Y - ratio * Upper_Offset : ratio * Bottom_Offset), 0f);
        marker.PutAt(place);
        marker.LocalAngles = new Vector3(0f, 0f, turn);
    }

    private sealed class Position_Marker_Prop(Image image)
    {
        public Image Marker_Image => image;

        public Transform? Body_Transform { get; private set; }

        public AI_Unit? AI_Script { get; private set; }

        /// <summary>A tank that has come back has a new hull and a new AI.</summary>
        public bool FindHull(ID_Settings_Unit tank)
        {
            // The hull and the AI are looked up together, and only when the held hull is gone, so
            // a living tank costs no search each frame.
            if (!Body_Transform.IsAlive())
                (Body_Transform, AI_Script) = (tank.GetInChildren<Body>()?.Transform, tank.GetInChildren<AI_Unit>());

            return Body_Transform is not null;
        }
    }
}
