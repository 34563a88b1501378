/*
 * Plays the car demo in its driving, walking and touch versions, through the keys, mouse
 * movements, fingers and clicks a player would use. Driven and Rig look up the present car and
 * camera on each use, so they follow the player from one vehicle to the next. Some scenarios place
 * a vehicle or walker directly to shorten the way to what they test. Touch input goes through
 * small local helpers that find a control by name and then run frames, so that the input has
 * arrived before anything is checked.
 */
namespace Tarnwick.Scenarios.Demos;

using Kestrow;
using Kestrow.UI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;

public sealed class CarDemoScenarios
{
    /// <summary>
    /// Read anew on each use, so it changes with the player's car. A scenario that needs the car
    /// just left must store it before switching.
    /// </summary>
    private static CarController Driven => PlayerController.Instance!.Car!;

    private static CameraController Rig => Scene.Find<CameraController>()!;

    [Scenario("demo-car-race")]
    public void ThePlayerRacesIsChasedAndChangesCars()
    {
        using var game = PlayedGame.StartAt("car-demo");
        game.WaitFor("kmh");
        game.Run(0.5f);
        game.Picture("grid");
        PursuitAIControl police = Scene.Find<PursuitAIControl>()!;
        Assert.False(police.InPursuit);

        game.KeyDown(Key.W);
        game.Run(3.5f);
        game.Hold(Key.LeftAlt, 1f);
        game.Picture("racing");
        Assert.True(Driven.SpeedInHour > 80f && Camera.Main!.FieldOfView > 70f, $"{Driven.SpeedInHour} km/h");
        game.Press(Key.C);
        game.Press(Key.C);
        game.Run(1.2f);
        game.Picture("cockpit");
        // Two presses of C have led to the first-person view, so the camera must sit at the car's
        // own mark for it.
        VectorAssert.Near(Driven.FirstPersonCameraPos!.Position, Camera.Main!.Transform.Position, within: 0.1f);
        Assert.True(police.InPursuit);

        // The next car finds the throttle held, and the one that was left does not.
        CarController first = Driven;
        game.Press(Key.C);
        game.Press(Key.N);
        game.KeyUp(Key.W);
        Assert.True(first is { EngineIsOn: false, CarControl: null, IsPlayerVehicle: false });

        game.Press(Key.T);
        game.Run(2f);
        game.Hold(Key.W, 1.5f);
        game.Picture("towing");
        Assert.True(Driven.ConnectedTrailer is { CurrentSpeed: > 3f }, $"{Driven.ConnectedTrailer?.CurrentSpeed}");
        // With a trailer in tow the camera has to stand further back, or the trailer would fill
        // the view.
        Assert.True(Rig.LocalCameraPos.Z < -9f);
        game.RunUntil(() => !Scene.FindNamed("Space to drift")!.Require<DisappearingText>().Text.IsAlive(), 2f);

        game.Press(Key.Minus);
        game.Press(Key.Minus);
        game.WaitFor("Time scale: 0.8");
        game.Press(Key.Escape);
        game.Click("Max FPS: 60");
        game.Click("Quality: Medium");
        game.Picture("menu");
        // A button's label shows the present setting and a click moves on to the next one, which
        // is why clicking "Max FPS: 60" leaves 30.
        Assert.Equal((30, 3), (Host.TargetFrameRate, Preferences.GetInt("Quality")));
        game.Click("On foot");
        game.WaitFor("Get in or out");
    }

    [Scenario("demo-car-walk")]
    public void TheWalkerGetsOnAndOffAndCarriesTheOneCamera()
    {
        using var game = PlayedGame.StartAt("car-demo-walk");
        game.WaitFor("Get in or out");
        game.Run(0.5f);
        game.Picture("paddock");
        SimpleCharacterController walker = Scene.Find<SimpleCharacterController>()!;
        game.Press(Key.F);
        // With no vehicle in front, F must leave the walker on foot and explain itself.
        Assert.True(walker.IsRunning && game.Sees("Look at a vehicle right in front of you"));

        CarController pickup = Named("Pickup");
        WalkUpTo(pickup);
        game.Press(Key.F);
        game.Run(0.3f);
        Assert.Same(pickup, Driven);
        game.Press(Key.F);
        // The walker has to be set down beside the car, more than a metre from its middle on the
        // negative X side, and not inside it.
        Assert.True(walker.IsRunning && pickup.Transform.PointToLocal(walker.Transform.Position).X < -1f);

        var bike = (BikeController)Named("Racing bike");
        walker.Transform.Position = bike.Transform.Position + new Vector3(0f, 1f, -2.5f);
        WalkUpTo(bike);
        game.Press(Key.F);
        game.Hold(Key.W, 2f);
        game.Hold([Key.W, Key.D], 1.2f);
        game.Picture("bike");
        // Steering leans the bike, so it need not be upright: 0.6 allows about 53 degrees from the
        // vertical.
        Assert.True(bike is { InCrash: false, CurrentSpeed: > 6f } && bike.Transform.Up.Y > 0.6f,
            $"{bike.CurrentSpeed} {bike.Transform.Up}");
        // Inactive cameras count as well, so a second one that is merely switched off after
        // getting on or off would fail here.
        Assert.Single(Scene.FindAll<Camera>(includeInactive: true));

        // The view turns by a fifth of a degree a pixel.
        void WalkUpTo(CarController car)
        {
            // DeltaAngle takes the short way round: from 350 to 10 degrees it gives 20, which the
            // factor of 5 below turns into 100 pixels.
            float turn = Maths.DeltaAngle(walker.Transform.Angles.Y, (car.Transform.Position - walker.Transform.Position).Yaw);
            InputQueue.MouseMovedBy(new Vector2(turn, walker.CameraVerticlaAngle - 35f) * 5f);
            game.RunFrames(3);
            game.KeyDown(Key.W);
            // The stopping distance depends on the car's size, so the same walk suits a pickup and
            // a bike. Height is ignored, as the two origins need not be level.
            game.RunUntil(() => (car.Transform.Position - walker.Transform.Position).Horizontal.Length() < car.Size * 0.6f, 4f);
            game.KeyUp(Key.W);
        }
    }

    [Scenario("demo-car-touch")]
    public void FingersDriveWithEachLayout()
    {
        using var game = PlayedGame.StartAt("car-demo-touch");
        game.WaitFor("Go");
        CarControllerInput input = Scene.Find<CarControllerInput>()!;

        Touch(1, PointerPhase.Down, "Go");
        // The finger slides on without being lifted. Nitro must join in while the throttle stays
        // at 1, and a second finger steers at the same time without turning the camera.
        Touch(1, PointerPhase.Move, "Nitro");
        Touch(2, PointerPhase.Down, "Right");
        Assert.Equal((1f, true, 1f, false), (input.Acceleration, input.Boost, input.TargetHorizontal, input.ManualCameraRotation));
        Touch(2, PointerPhase.Up, "Right");
        Tap("Open drawer");
        game.Run(1.5f);
        game.Picture("buttons");

        Tap("Next layout");
        // The first finger is still down when the layout changes. The throttle must be let go
        // nevertheless, or the car would drive on with no button to release.
        Assert.Equal(0f, input.Acceleration);
        Touch(1, PointerPhase.Up, "Go");
        game.Hold(Key.S, 1.2f);
        Touch(1, PointerPhase.Down, "Rim", new Vector2(50f, 0f));
        // From right of the centre to a point at right angles to it is a quarter turn of the rim,
        // which must give half the steering, here negative.
        Touch(1, PointerPhase.Move, "Rim", new Vector2(0f, 50f));
        game.Picture("wheel");
        Assert.Equal(-0.5f, input.TargetHorizontal, 0.06f);
        Touch(1, PointerPhase.Up, "Rim");

        Tap("Next layout");
        Accelerometer.Reading = Vector3.Right * (27.5f / 90f);
        game.RunFrames(2);
        // The reading is about 0.31 and the steering expected is 0.5, so the tilt is scaled and
        // not passed on as it is.
        Assert.Equal(0.5f, input.TargetHorizontal, 0.06f);
        Tap("Next layout");
        // The third change returns to the first layout. The accelerometer still reports the tilt,
        // but it must no longer steer.
        Assert.Equal((0, 0f), (Scene.Find<MobileUI>()!.SelectedIndex, input.TargetHorizontal));

        // Uses a finger of its own, so that a tap does not lift or move fingers 1 and 2, which may
        // be held down at the time.
        void Tap(string name)
        {
            Vector2 at = Engine.UI.UiSearch.Find(name)!.ScreenCenter;
            InputQueue.Touch(3, PointerPhase.Down, at);
            InputQueue.Touch(3, PointerPhase.Up, at);
            game.RunFrames(2);
        }

        // Sends one phase, so a finger stays down from one call to the next until Up is sent. The
        // control is looked up each time, since a layout change may have moved it.
        void Touch(int finger, PointerPhase phase, string name, Vector2 offset = default)
        {
            InputQueue.Touch(finger, phase, Engine.UI.UiSearch.Find(name)!.ScreenCenter + offset);
            game.RunFrames(2);
        }
    }

    [Fact]
    public void TheRacersLapAndOvertakeAndTheDrifterSlides()
    {
        using var game = PlayedGame.StartAt("car-demo");
        game.WaitFor("kmh");
        Named("Sports car").Transform.Position = new Vector3(20f, 0.1f, -85f);
        List<RaceAIControl> racers = Scene.FindAll<RaceAIControl>();
        DriftAIControl drifter = Scene.Find<DriftAIControl>()!;
        float start = racers[0].ProgressDistance;
        (float widest, float slide, float driftedWide) = (0f, 0f, 0f);
        // Takes 550 looks a tenth of a second apart, 55 seconds in all. The widest values are
        // gathered on the way, because a car may be back on its line by the end.
        for (int look = 0; look < 550; look++)
        {
            game.Run(0.1f);
            widest = MathF.Max(widest, racers.Max(OffTheLine));
            driftedWide = MathF.Max(driftedWide, OffTheLine(drifter));
            slide = MathF.Max(slide, MathF.Abs(drifter.Car.VelocityAngle));
        }

        string report = $"{string.Join(", ", racers.Select(racer => racer.ProgressDistance - start))} of {racers[0].AIPath.Length}; "
            + $"{widest} off; drifter {drifter.ProgressDistance}, {driftedWide} off, {slide} degrees";
        Assert.True(racers[1].ProgressDistance - start > racers[0].AIPath.Length && widest < 7.5f, report);
        Assert.True(racers[2].ProgressDistance > racers[0].ProgressDistance, report);
        // The drifter must really slide, by more than 20 degrees, yet not turn broadside at 90. It
        // may stray 20 m from its line, where the racers get 7.5.
        Assert.True(drifter.ProgressDistance > 2f * drifter.AIPath.Length && slide is > 20f and < 90f && driftedWide < 20f, report);

        // Measures on the ground plane how far a driver is from the point its progress along the
        // path stands for.
        static float OffTheLine(PositioningAIControl driver) =>
            (driver.ProgressPoint.Position - driver.Transform.Position).Horizontal.Length();
    }

    [Scenario("demo-car-crash")]
    public void ACrashShowsOnThePlanAndIsRepaired()
    {
        using var game = PlayedGame.StartAt("car-demo-touch");
        game.WaitFor("kmh");
        CarStateUI display = Scene.Find<CarStateUI>()!;
        Driven.Transform.SetPose(new Vector3(-8f, 0.1f, 0f), Quaternion.Around(Vector3.Up, -80f));
        game.RunSteps(2);
        // 36 m a second is about 130 km/h. The speed is set directly along the new heading, so the
        // crash needs no run-up.
        Driven.RB.Velocity = Driven.Transform.Forward * 36f;
        game.Run(2f);
        game.Picture("crashed");
        List<DetachableObject> panels = Scene.FindAll<DetachableObject>();
        Assert.Contains(panels, panel => panel.IsLoose);
        Assert.NotEqual(display.FullHPPartColor, display.EngineImage.Color);

        game.Press(Key.F2);
        game.Run(2f);
        // The list was made before the repair, so the very panels that came loose must be fast
        // again. New ones in their place would not satisfy this.
        Assert.DoesNotContain(panels, panel => panel.IsLoose);
        Assert.All(display.WheelImages.Append(display.EngineImage), image => Assert.Equal(display.FullHPPartColor, image.Color));
    }

    [Scenario("demo-car-touch-walk")]
    public void ThumbsWalkToTheBikeWhichTopplesInACrash()
    {
        using var game = PlayedGame.StartAt("car-demo-touch-walk");
        game.WaitFor("Get in");
        game.Click("Get in");
        Transform walker = Scene.Find<SimpleCharacterController>()!.Transform;
        var bike = (BikeController)Named("Racing bike");
        walker.SetPose(bike.Transform.Position + new Vector3(0f, 1f, -3.5f), Quaternion.Identity);
        // The walker was placed on the bike's own X, so the gap along Z is the whole distance left
        // to walk.
        Push("Walk stick", Vector2.UnitY, () => bike.Transform.Position.Z - walker.Position.Z < 1.2f);
        // Looks down until the view is about 37 degrees below the horizon.
        Push("Look stick", -Vector2.UnitY, () => Camera.Main!.Transform.Forward.Y < -0.6f);
        game.Picture("sticks");
        game.Click("Get in");
        game.WaitFor("Get out");

        game.KeyDown(Key.W);
        game.RunUntil(() => bike.InCrash, 12f);
        // The crash is reported first and the toppling follows: the bike gets 2 seconds to lean
        // more than 60 degrees.
        game.RunUntil(() => bike.Transform.Up.Y < 0.5f, 2f);
        game.Click("Get out");
        game.WaitFor("Get in");

        // Presses the middle of the stick, drags 80 pixels the given way and holds until the
        // condition is met. The finger is then lifted, so the next push starts with the stick
        // released.
        void Push(string stick, Vector2 way, Func<bool> until)
        {
            Vector2 middle = Engine.UI.UiSearch.Find(stick)!.ScreenCenter;
            InputQueue.Touch(1, PointerPhase.Down, middle);
            game.RunFrames(2);
            InputQueue.Touch(1, PointerPhase.Move, middle + way * 80f);
            game.RunUntil(until, 4f);
            InputQueue.Touch(1, PointerPhase.Up, middle);
            game.RunFrames(2);
        }
    }

    [Scenario("demo-car-pieces")]
    public void LampsLightTheWindTakesALooseBonnetSandIsFeltAndTheLightBarIsRepaired()
    {
        using var game = PlayedGame.StartAt("car-demo");
        game.WaitFor("kmh");
        LightObject lamp = Driven.GetAllInChildren<LightObject>().First(light => light.CarLightType == CarLightType.Main);
        Assert.False(lamp.LightIsOn);
        game.Press(Key.L);
        Assert.True(lamp.LightIsOn);

        CarController police = Named("Police car");
        DetachableObject bar = police.Lightbar!.Require<DetachableObject>();
        bar.SetAsLoose();
        game.Run(0.2f);
        // The light bar has been loose for a moment before the car is restored. It must be a child
        // of the car again and still able to be switched on.
        police.Require<VehicleDamageController>().RestoreCar();
        DetachableObject bonnet = Driven.Transform.Find("Bonnet")!.Require<DetachableObject>();
        bonnet.SetAsLoose();
        game.Run(2f);
        police.Lightbar.Switch();
        // The bonnet has been loose for 2 seconds on a standing car and must still be there.
        // Coming loose and coming off are separate states, and it takes speed to get from one to
        // the other.
        Assert.True(police.Lightbar.IsOn && bar.Transform.Parent == police.Transform && !bonnet.IsDetached);

        game.KeyDown(Key.W);
        game.RunUntil(() => Driven.CurrentSpeed > 20f, 6f);
        game.Picture("bonnet");
        game.RunUntil(() => bonnet.IsDetached, 3f);
        // The throttle is still held, so the car goes on driving on the sand, and its wheel needs
        // a moment to find the new ground.
        Driven.Transform.Position = new Vector3(24f, 0.1f, -22f);
        game.RunUntil(() => Driven.Wheels[3].CurrentGroundConfig!.GroundType == GroundType.Sand, 1f);
        game.Run(0.3f);
        game.Picture("sand");
    }

    /// <summary>
    /// Returns the common base type, which bikes share, so callers who need a BikeController cast
    /// the result.
    /// </summary>
    private static CarController Named(string name) => Scene.FindNamed(name)!.Require<CarController>();
}
