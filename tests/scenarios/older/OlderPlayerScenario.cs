/*
 * Plays the older player character on the flat test scene, from walking and handling props to
 * falling over and shooting. Each test starts its own PlayedGame and disposes of it at the end.
 * Input goes in through keys and the view, and results are read from the character, its camera rig
 * and the hints on screen. Steps within a test build on one another, since what is held, the
 * camera setup and the raised gun carry over. ToyGun counts shots for the aiming test, while the
 * last test fires a real pistol.
 */
namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class OlderPlayerScenario
{
    [Scenario("older-player")]
    public void APersonWalksUsesThingsAndFalls()
    {
        using var game = PlayedGame.StartAt("older-plane");
        ICharacter person = game.OlderPerson;
        IPlayerCamera rig = game.OlderPlayer.PlayerCamera;
        Vector3 start = person.TargetRoot.Position;

        game.Run(0.5f);
        game.Hold(Key.W, seconds: 1f);
        game.Run(0.4f);
        // The dot product with the forward direction counts progress along it alone, so drifting
        // sideways or walking backwards cannot pass as walking.
        Assert.InRange(Vector3.Dot(person.TargetRoot.Position - start, game.OlderPlayer.Root.Forward), 2f, 8f);

        InteractableObject lantern = game.SpawnProp(OlderProps.Lantern, Ahead(1.6f, 0.4f));
        game.SpawnProp(OlderProps.Crate, Ahead(5f, -2f), yaw: 20f);
        game.SpawnProp(OlderProps.BallBin, Ahead(5f, 2.5f), yaw: 180f);
        game.SpawnProp(OlderProps.TrafficCone, Ahead(4f, -1f));
        game.LookAt(lantern.Root.Position);
        // The detector must have settled on the lantern, with other props standing near, before E
        // can ask for its actions.
        game.RunUntil(() => game.OlderPlayer.PlayerDetector.NearestObject == lantern);
        game.Press(Key.E);
        game.WaitFor("Pick up");
        game.Picture("actions");

        game.Press(Key.Q);
        game.WaitFor("TOGGLE");
        game.RunFrames(3);
        // Digit1 picks the first of the lantern's own actions, and the light found beneath it
        // afterwards proves that the action ran.
        game.Press(Key.Digit1);
        Assert.NotNull(lantern.GetInChildren<Light>());
        game.Picture("own-actions");

        game.Press(Key.G);
        game.Look(yaw: 0f, pitch: -15f);
        game.Run(0.5f);
        Assert.True(person.HasGrabbable && game.Sees("Throw"));
        // The lantern's own action list has to close once it is carried.
        Assert.False(game.Sees("TOGGLE"));
        game.Picture("carrying");

        game.Press(Key.X);
        game.Run(0.5f);
        // Compared by reference: the rig must be using this person's own first-person setup, not
        // one that merely looks equal.
        Assert.Same(person.FPPSetup, rig.CurentObserveSetup);
        game.Picture("first-person");

        game.Press(Key.X);
        game.Press(Key.P);
        game.Run(1.3f);
        Assert.False(person.HasGrabbable || game.Sees("Throw"));
        // Over three metres away after 1.3 seconds means that the lantern was thrown, not just let
        // go at the feet.
        Assert.True(Vector3.Distance(lantern.Root.Position, person.TargetRoot.Position) > 3f);

        game.LookAt(game.SpawnProp(OlderProps.Anvil, Ahead(1.4f, 0f)).Root.Position);
        game.RunUntil(() => game.OlderPlayer.PlayerDetector.NearestObject is not null);
        // The same key lifted the lantern, but the anvil must stay where it is.
        game.Press(Key.G);
        Assert.False(person.HasGrabbable);

        // The blow goes where the player looks, although the body points elsewhere and the view passes its shoulder.
        game.Look(yaw: 80f);
        game.Run(0.2f);
        // Places the dummy 0.45 m to the right and 0.95 m ahead as the camera sees it. The
        // camera's yaw is used because the body has not necessarily turned after the look to the
        // side.
        Vector3 inView = person.TargetRoot.Position + Quaternion.FromAngles(0f, game.View.Angles.Y, 0f) * new Vector3(0.45f, 0f, 0.95f);
        RagdollCharacterController dummy = game.SpawnCharacter(OlderCharacters.Dummy, inView);
        game.LookAt(dummy.Puppet.Hips.Body.Position);
        game.Press(MouseButton.Left);
        // A drop in health shows that the blow landed, and two seconds leave time for the swing to
        // reach the dummy.
        game.RunUntil(() => dummy._characterHealth.CurentHealth < dummy._characterHealth.MaxHealth, seconds: 2f);

        game.Press(Key.N);
        game.Run(0.7f);
        // Neither the view key nor the aiming button may take the camera away from the fall.
        game.Press(Key.X);
        game.Press(MouseButton.Right);
        Assert.Same(person.TPPLoseBalanceCameraSetup, rig.CurentObserveSetup);
        game.Picture("fallen");

        game.RunUntil(() => person.IsBalanced, seconds: 12f);
        // Back on their feet, the person is seen in third person, so the X pressed during the fall
        // was not kept for later.
        Assert.Same(person.TPPSetup, rig.CurentObserveSetup);

        InteractableObject bin = Scene.Find<SimpleSpawner>()!.GetInParents<InteractableObject>()!;
        // Counted just before the action, so that one more entity afterwards can be put down to
        // the bin.
        int entities = Scene.FindAll<InteractableObject>().Count;
        bin.InteractiveActions[0].DoAction();
        Assert.Equal(entities + 1, Scene.FindAll<InteractableObject>().Count);

        // Turns metres ahead and to the right into a world position, from where the person stands
        // and the player's root faces at the time of the call. Ahead(1.6f, 0.4f) is 1.6 m forward
        // and 0.4 m to the right.
        Vector3 Ahead(float metres, float right) =>
            person.TargetRoot.Position + game.OlderPlayer.Root.Rotation * new Vector3(right, 0f, metres);
    }

    [Scenario("older-player-aims")]
    public void AGunIsRaisedFiredAndLookedDown()
    {
        using var game = PlayedGame.StartAt("older-plane");
        ICharacter person = game.OlderPerson;
        InteractableObject pin = game.SpawnProp(OlderProps.BowlingPin, Vector3.Zero);
        var gun = new ToyGun();
        // The gun is tied to the pin and added to it before the grab, so that the person already
        // holds something shootable when the hints are built.
        gun.Init(pin);
        pin.AddInteractive(gun);
        PlayerHud.AddScope(pin.SceneObject, game.OlderPlayer.PlayerCamera.Target);
        pin.Require<SniperScope>().Construct(game.OlderPlayer);
        person.Grab(pin.GetInteractive<Game.InteractiveSystem.IGrabbable>());
        game.Run(0.5f);
        Assert.True(game.Sees("Fire") && game.Sees("Aim") && !game.Sees("Punch"));

        game.Press(MouseButton.Left);
        game.Run(0.4f);
        // The first press on a lowered gun raises it and fires nothing. The second, made with the
        // gun up, fires once.
        Assert.Equal(0, gun.Shots);
        Assert.Same(person.TPPCombatCameraSetup, game.OlderPlayer.PlayerCamera.CurentObserveSetup);
        game.Press(MouseButton.Left);
        Assert.Equal(1, gun.Shots);

        UIModesPanel modes = Scene.Find<UIPlayerCharacterControllerView>()!._modesPanel;
        modes.Show();
        // Creating the buttons is a task that finishes while the game runs, so frames are played
        // until it is done and the buttons are read from the panel.
        Task<List<UIModesButton>> making = modes.CreateModesButtons([UIShotButtonViewType.Bullets, UIShotButtonViewType.Rocket]);
        game.RunUntil(() => making.IsCompleted);
        UIModesButton rockets = modes.GetAllInChildren<UIModesButton>()[1];
        bool chosen = false;
        rockets.ButtonClicked += _ => chosen = true;
        rockets.Highlight();
        game.RunFrames(3);
        // Rocket was given second, so Digit2 has to choose the button at index 1.
        game.Press(Key.Digit2);
        Assert.True(chosen && IsShown("ArrowStack crosshair"));
        game.Picture("raised");

        game.Press(MouseButton.Right);
        game.Run(0.4f);
        // Looking down the sights replaces the crosshair with the sight picture, and the hint
        // changes to Lower.
        Assert.True(game.Sees("Lower") && IsShown("Sight picture") && !IsShown("ArrowStack crosshair"));
        game.Picture("scope");

        static bool IsShown(string name) => Scene.FindAll<Tarnwick.Engine.UI.UiRect>().Exists(rect => rect.SceneObject.Name == name);
    }

    [Fact]
    public void AShotMeetsWhatIsCloseButNotOnesOwnHands()
    {
        using var game = PlayedGame.StartAt("older-plane");
        ICharacter person = game.OlderPerson;
        person.Grab(game.SpawnProp(OlderWeapons.Pistol, Vector3.Zero).GetInteractive<Game.InteractiveSystem.IGrabbable>());
        // The view direction is flattened and then normalised, so looking up or down does not
        // shorten the 1.5 m.
        RagdollCharacterController dummy = game.SpawnCharacter(
            OlderCharacters.Dummy, person.TargetRoot.Position + game.View.Forward.Horizontal.Normalized * 1.5f);
        game.Run(0.5f);
        // Two presses, because the first may go into raising the gun. The aim is taken anew each
        // time, since the dummy can move in the half second between.
        for (int press = 0; press < 2; press++)
        {
            game.LookAt(dummy.TargetAimRoot.Position);
            game.Press(MouseButton.Left);
            game.Run(0.5f);
        }

        Assert.NotEqual(dummy._characterHealth.MaxHealth, dummy._characterHealth.CurentHealth);

        // Raised sights bring the hands into the line of sight.
        game.Press(MouseButton.Right);
        // Moves the point looked at outwards from 0.4 m in steps of 0.2 m, so that shots are tried
        // with the line of sight at different angles to the hands.
        for (float distance = 0.4f; distance < 2f; distance += 0.2f)
        {
            game.Run(0.5f);
            game.LookAt(person.TargetRoot.Position + person.TargetRoot.Forward * distance);
            game.Press(MouseButton.Left);
        }

        Game.DamageSystem.HealthContainer own = person.RagdollCharacterController._characterHealth;
        Assert.Equal(own.MaxHealth, own.CurentHealth);

        Vector3 ahead = game.View.Forward.Horizontal.Normalized;
        var wall = new SceneObject("Wall");
        // The wall stands a metre behind the person. The direction is taken before the turn, so
        // turning by 180 degrees and walking leads up to it.
        wall.Transform.SetPose(person.TargetRoot.Position - ahead, Quaternion.Looking(ahead));
        Collider surface = wall.Add(new BoxCollider { Size = new Vector3(8f, 6f, 0.1f) });
        game.Look(180f);
        game.Hold(Key.W, 1f);
        Collider? met = null;
        // Subscribed before the trigger is pulled, so the shot's collider is caught. It stays null
        // if no shot is reported, and the comparison then fails.
        game.OlderPlayer.BindedInteractable!.GetInteractive<ICharacterCombat>()!.CurentShootable!.Shoted += shot => met = shot.ShotCollider;
        game.Press(MouseButton.Left);
        game.Run(0.1f);
        Assert.Same(surface, met);
    }

    /// <summary>
    /// A gun that hits nothing and counts its shots, so the raising and firing rules can be tested
    /// apart from any real weapon.
    /// </summary>
    private sealed class ToyGun : Capability, Game.WeaponSystem.IShootable, IAimable
    {
        /// <summary>
        /// The interface asks for this event, but the gun never raises it, so subscribers are
        /// accepted and dropped.
        /// </summary>
        public event Action<Game.WeaponSystem.ShotData>? Shoted { add { } remove { } }

        public int Shots { get; private set; }
        public override string Name => "TOY GUN";
        public UIShotButtonViewType UIShotButtonViewType => UIShotButtonViewType.Bullets;
        public Transform ShotPosition => Interactable.Root;
        public FirearmParameters FirearmParameters { get; } = new() { Firerate = 600f };
        public AimableParameters AimableParameters { get; } = new() { CrosshairType = CrosshairType.ArrowStack };

        /// <summary>
        /// Both overloads count, so a shot is noticed whichever one the character calls.
        /// </summary>
        public void Shot() => Shots++;
        public void Shot(Vector3 position, Vector3 direction) => Shots++;
        public void StopShooting() { }
        public void Restore() { }
    }
}
