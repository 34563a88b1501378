/*
 * Creates the player objects for the kit's scenes. Desktop and Mobile both go through Player, and
 * differ in a flag and in the function that supplies the on-screen controls. Player makes the
 * input first and then shares that one instance with the controls, the camera and the controller.
 * Walker does the same on foot with a CharacterInput, and Camera makes the scene's camera on its
 * own.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Huds;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>The car kit's player: at the wheel, with keys or with on-screen controls, and on foot.</summary>
internal static class KitPlayers
{
    public static Camera Camera() => new SceneObject("Main Camera").Add(new Camera { Near = 0.06f });

    /// <summary>
    /// The help panel has no use for the input, so the parameter is discarded.
    /// </summary>
    public static PlayerController Desktop() => Player(isMobile: false, _ => Hud.HelpPanel(
        ("W A S D", "Drive"), ("Space", "Hand brake"), ("Alt", "Boost"), ("C", "View"), ("R", "Set upright"), ("F2", "Repair"),
        ("Esc", "Menu, all keys")));

    public static PlayerController Mobile() => Player(isMobile: true, TouchControls.ForCar);

    public static SimpleCharacterController Walker()
    {
        var walker = new SceneObject("Walker");
        CapsuleMover capsule = walker.Add<CapsuleMover>();
        var input = new CharacterInput();
        // One input object serves three users: the touch controls write to it, the screen carries
        // it as a component, and the character controller below reads it.
        Ui.Screen("On foot",
            Ui.AimMark(),
            Hud.HelpPanel(("W A S D", "Walk"), ("Mouse", "Look"), ("F", "Get in or out"), ("Esc", "Menu")),
            TouchControls.ForWalker(input)).With(input);
        // The eyes are 0.15 below the top of the capsule, measured from its centre. A capsule 1.8
        // high would put them at 0.9 - 0.15 = 0.75.
        return walker.Add(new SimpleCharacterController
        {
            CameraParent = walker.AddChild("Eyes", Vector3.Up * (capsule.Height / 2f - 0.15f)).Transform,
            Input = input,
        });
    }

    /// <summary>
    /// The controls come as a function, not as a finished node, because they need the input that is
    /// only created in here.
    /// </summary>
    private static PlayerController Player(bool isMobile, Func<CarControllerInput, Node> controls)
    {
        var root = new SceneObject("Player");
        CarControllerInput input = root.AddChild("Input").Add(new CarControllerInput { RotateCameraWithMousePressed = isMobile });
        // On a touch screen the instruments move inwards by the width of the pedals, which would
        // otherwise share their corner.
        float fromTheEdge = Hud.Margin + (isMobile ? TouchControls.PedalsWidth : 0f);
        Node panel = InstrumentPanel.Build(out CarStateUI display).At(Spot.BottomRight, fromTheEdge, Hud.Margin);
        Ui.Screen("Driving", panel, controls(input)).Into(root.Transform);
        // The camera rig is built while this list is filled. It needs the input, and the display
        // was filled when the panel was built above.
        return root.Add(new PlayerController { InitializeObjects = [input, AddCamera(root, input), display] });
    }

    /// <summary>
    /// The rig is a chain of yaw, pitch and mount. Pitch lies inside yaw, so looking up or down
    /// happens about an axis that has already turned with the view, and the horizon stays level.
    /// </summary>
    private static CameraController AddCamera(SceneObject player, CarControllerInput input)
    {
        SceneObject rig = player.AddChild("Camera rig");
        SceneObject yaw = rig.AddChild("Yaw");
        SceneObject pitch = yaw.AddChild("Pitch");
        return rig.Add(new CameraController
        {
            UserControl = input,
            HorizontalRotation = yaw.Transform,
            VerticalRotation = pitch.Transform,
            CameraParentTransform = pitch.AddChild("Mount").Transform,
            ObstacleMask = GameLayers.Scenery,
            DistanceToObstacle = 0.25f,
            DellayAfterMouseMove = 1.5f,
            CameraPresets = [Chase("Near", distance: 5.6f, height: 1.6f, tilt: 7f), Chase("Far", distance: 9f, height: 3.8f, tilt: 14f),
                Cockpit()],
        });

        // The camera has a near and a far marker for vehicles of different size. For "Near" they
        // lie at (0, 1.6, -5.6) and (0, 6.6, -21.6), with the same tilt.
        CameraPreset Chase(string name, float distance, float height, float tilt) => new()
        {
            PresetName = name,
            MinCameraLocalPosition = Marker(new Vector3(0f, height, -distance), tilt),
            MaxCameraLocalPosition = Marker(new Vector3(0f, height + 5f, -distance - 16f), tilt),
            MaxTargetVehicleSize = 20f,
            CheckObstacles = true,
            EnableRotation = true,
            EnableGForceOffset = true,
            AccelerationGForceMultiplier = 6f,
            BrakeGForceMultiplier = 3f,
            GForceLerp = 0.04f,
            VelocityMultiplier = 2f,
            ShakeCameraRadius = new Vector2(0.03f),
            ShakeSpeed = 0.5f,
        };

        // Markers are children of the pitch object, so they swing round with the view.
        Transform Marker(Vector3 place, float tilt) => pitch.AddChild("Marker", place, Quaternion.Around(Vector3.Right, tilt)).Transform;
    }

    /// <summary>
    /// Sets no markers, unlike the chase views, and so needs nothing from the rig and can stand
    /// outside AddCamera.
    /// </summary>
    private static CameraPreset Cockpit() => new()
    {
        PresetName = "Cockpit",
        IsFirstPerson = true,
        EnableRotation = true,
        SetRotationSpeed = 14f,
        LookingBackLimitAngle = 150f,
        AdditionalRotationMultiplier = 0.3f,
        StandardFOV = 68f,
        SpeedFOVOffset = 12f,
        EnableShake = false,
    };
}
