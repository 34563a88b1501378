/*
 * Plays two tank missions from menu to result, one won and one lost. Open carries the game from
 * scene to scene: it waits for a free cursor, clicks, and waits until the old scene's fade is
 * gone. Part finds a component by the name of its tank, and is called anew after a scene change
 * because the tanks are then new objects. A free cursor also serves as the sign that a mission has
 * ended, so the result text is read after that.
 */
namespace Tarnwick.Scenarios.Demos;

using Pelloran.Ironrut;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Testing;

public sealed class TankDemoScenarios
{
    [Scenario("demo-tank")]
    public void AMissionIsChosenBriefedFoughtAndWon()
    {
        using var game = PlayedGame.StartAt("tank-demo");
        game.Run(1.5f);
        game.Picture("title");
        Open(game, "Take Millbrook", "tank_00_village_Menu");
        game.Drag("Your armour slider", new Vector2(200f, 0f));
        game.Picture("briefing");
        Open(game, "Start", "tank_01_village");
        // The slider was dragged to 4 in the menu, so 4 * 3000 = 12000 shows that the setting
        // reached the battle.
        Assert.Equal(4f * 3000f, Part<Damage_Control_Center_Unit>("You").Initial_Body_HP);

        game.Hold(Key.W, seconds: 3f);
        Assert.InRange(Part<Body>("You").Position.Z, -76f, -66f);
        game.Picture("advance");
        Assert.False(Part<AI_Unit>("Wingman").Is_Sharing_Target);

        Transform view = Camera.Main!.Transform;
        for (int glance = 0; glance < 8; glance++)
        {
            // Turns by half the remaining angle and measures again, since the view and the sentry
            // may both move. If the view turns as asked, 40 degrees becomes 20, then 10, and under
            // 0.2 after eight glances.
            game.Look(Maths.DeltaAngle(view.Angles.Y, (Part<Body>("Sentry").Position - view.Position).Yaw) / 2f);
            game.Run(0.1f);
        }

        game.Look(pitch: -3f);
        game.Press(Key.Digit2);
        game.Press(MouseButton.Right);
        game.Run(0.8f);
        Assert.Same(Part<Gun_Camera_Unit>("You").Gun_Camera, Camera.Main);
        // The wingman was not sharing a target before; once the player has the sentry in the
        // sight, it must have taken the same one.
        Assert.Same(Part<Body>("Sentry").Transform, Part<AI_Unit>("Wingman").Target_Transform);
        game.Press(MouseButton.Left);
        game.Run(0.4f);
        game.Picture("sight");
        Assert.True(Part<AI_Unit>("Sentry").Wakeful_Flag, "The shot missed.");

        Damage_Control_Center_Unit sentry = Part<Damage_Control_Center_Unit>("Sentry");
        // Held through the queue because the time needed is unknown, so it has to be released by
        // hand below.
        InputQueue.MouseButton(MouseButton.Left, isDown: true);
        game.RunUntil(() => sentry.isDead, seconds: 8f, "the sentry is destroyed");
        InputQueue.MouseButton(MouseButton.Left, isDown: false);
        game.Run(0.3f);
        game.Press(MouseButton.Right);
        game.Press(Key.LeftCtrl);
        // Checks two things at once: the field camera is on, and no other camera remains in the
        // list.
        Assert.Same(Scene.Find<RC_Camera_Unit>()!.RC_Camera, Assert.Single(Camera.All));
        game.Picture("field-camera");
        game.Press(Key.LeftCtrl);

        foreach (string enemy in new[] { "Scout", "Reserve" })
        {
            // Damage far beyond any armour set here ends these two at once, so the mission can
            // finish without more fighting.
            Part<Damage_Control_Center_Unit>(enemy).Receive_Damage(1e6f, Damage_Control_Center_Unit.Hull, 0);
            game.Run(0.2f);
        }

        game.RunUntil(() => !Cursor.IsCaptured, seconds: 4f, "the mission ends");
        Assert.True(game.Sees("Mission accomplished"));
        game.Picture("victory");
        Open(game, "Briefing", "tank_00_village_Menu");
        // Back in the menu, the slider must still hold the value chosen before the battle.
        Assert.Equal(4f, Scene.FindNamed("Your armour slider")!.Require<Slider>().Value);
    }

    [Scenario("demo-tank-night")]
    public void ABattleIsPausedAndLost()
    {
        using var game = PlayedGame.StartAt("tank_00_depot_Menu");
        Choose(game, "You", "Mole");
        Choose(game, "Guard", "Empty");
        Open(game, "Start", "tank_01_depot");
        Assert.NotNull(Part<Create_TrackBelt_Unit>("You"));
        // The place itself must still exist, but the choice \"Empty\" leaves it without a body.
        Assert.Null(Scene.FindNamed("Guard")!.GetInChildren<Body>());

        game.Hold(Key.W, seconds: 2f);
        game.Picture("flares");
        game.Press(Key.F);
        game.Press(Key.F);
        game.Picture("tracks");
        game.Press(Key.F);

        game.Press(Key.Escape);
        Vector3 pausedAt = Part<Body>("First").Position;
        game.Run(0.3f);
        // The small allowance covers what movement is left around the moment of pausing; a tank
        // still driving should exceed it.
        VectorAssert.Near(pausedAt, Part<Body>("First").Position, within: 0.2f);
        game.Click("Resume");

        Part<Damage_Control_Center_Unit>("You").Receive_Damage(1e6f, Damage_Control_Center_Unit.Hull, 0);
        game.Run(0.6f);
        game.Picture("hit");
        game.RunUntil(() => !Cursor.IsCaptured, seconds: 4f, "the mission ends");
        Assert.True(game.Sees("Mission failed"));
        Open(game, "Play again", "tank_01_depot");
        // The player died in the last round, so a living tank shows that the battle was really
        // started afresh.
        Assert.False(Part<Damage_Control_Center_Unit>("You").isDead);
    }

    /// <summary>
    /// Single throws when no tank or more than one has this root name. A missing component comes
    /// back as null despite the return type.
    /// </summary>
    private static T Part<T>(string tank) where T : Component =>
        Scene.FindAll<ID_Settings_Unit>().Single(id => id.Transform.Root.Name == tank).GetInChildren<T>()!;

    private static void Choose(PlayedGame game, string place, string tank)
    {
        // The dropdown is found by its key and clicked at its centre, which must open the list
        // before the tank's name can be clicked.
        game.ClickAt(Scene.FindAll<Menu_Dropdown_Unit>().Single(choice => choice.Key_Name == place).This_Dropdown.Rect.ScreenCenter);
        game.Click(tank);
    }

    private static void Open(PlayedGame game, string button, string scene)
    {
        // Taken before the click, while it still belongs to the scene being left. Its end proves
        // the change even when \"Play again\" opens a scene of the same name.
        Fade_Control_Unit? fade = Fade_Control_Unit.Instance;
        game.RunUntil(() => !Cursor.IsCaptured, seconds: 4f, "the cursor is free");
        game.Click(button);
        game.RunUntil(() => !fade.IsAlive(), seconds: 3f, "the next scene opens");
        Assert.Equal(scene, SceneDirector.Current!.AssetName);
        game.Run(0.6f);
    }
}
