/*
 * Plays short scenes through PlayedGame and checks what the HUD, the inventory and the held weapon
 * do in answer to keys, clicks and the mouse. Each test starts its own game in the "Plane" scene
 * and disposes of it at the end. Input takes effect as the game runs, so a step that needs time to
 * show is followed by Run or WaitFor before the assertion.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Clothes;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Input;

public sealed class HudScenarios
{
    [Scenario("hud-weapons")]
    public void TheButtonsAndTheQuickBarFollowWhatIsHeld()
    {
        using var game = PlayedGame.StartIn("Plane");
        // Where keeps the order of this array, so the Shown lists in the table must name their
        // buttons in the same order or the comparison fails.
        string[] buttons = ["Punch", "Hit", "Fire", "Reload", "Push", "Blue", "Yellow", "Colour", "Ammunition"];
        (WeaponEntity Weapon, string[] Shown)[] table =
        [
            (MeleeWeapons.Bat, ["Hit"]),
            (GravityGuns.GravityGun, ["Fire", "Reload", "Push", "Ammunition"]),
            (PortalGuns.PortalGun, ["Reload", "Blue", "Yellow", "Colour", "Ammunition"]),
            (Firearms.Rifle, ["Fire", "Reload", "Ammunition"]),
        ];
        // With empty hands one of the nine labels is on screen; the loop then expects "Punch" to
        // be gone for every weapon.
        Assert.Equal(["Punch"], buttons.Where(game.Sees));
        foreach ((WeaponEntity weapon, string[] shown) in table)
        {
            game.PickUp(weapon);
            Assert.Equal(shown, buttons.Where(game.Sees));
            game.Picture(weapon.Name.Replace(' ', '-'));
        }

        // An item that has no descriptor gets no picture, and does not keep the later slots from theirs.
        game.Player.InventorySlots[0].InteractableObject!.ResourceID = "unknown";
        game.ExpectError("unknown");
        game.Press(Key.Digit3);
        game.Run(0.3f);
        List<UIInventoryQuickButton> slots = Scene.FindAll<UIInventoryQuickButton>();
        // Slot 0 is null because of its unknown ID, slots 1 to 3 hold the gravity gun, portal gun
        // and rifle in pick-up order, and the fifth slot was never filled.
        Assert.Equal([null, .. table.Skip(1).Select(row => row.Weapon), null], slots.Select(slot => slot.CurrentResourceEntity));
        Assert.Same(slots[2], Assert.Single(slots, slot => slot.IsHighlighted));
    }

    [Fact]
    public void TheUseKeyTakesWhatThePlayerFacesAndNotWhatWasFoundFirst()
    {
        using var game = PlayedGame.StartIn("Plane");
        // The bat lies on the other side of the player from Ahead's positive direction and is
        // noticed before the rifle exists, so picking by order of discovery would put it in slot
        // 0.
        game.Spawn(MeleeWeapons.Bat, game.Ahead(-1f) + Vector3.Up * 0.3f);
        game.WaitFor("BAT");
        InteractableObject rifle = game.PickUp(Firearms.Rifle);
        Assert.Same(rifle, game.Player.InventorySlots[0].InteractableObject);
    }

    [Fact]
    public void TheFirstClickRaisesAGunAndLettingGoOfTheBodyLetsGoOfTheTrigger()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid other = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(-4f));
        var rifle = (RangeWeapon)game.PickUp(Firearms.Rifle);
        game.Press(Key.M);
        game.Click("Fire");
        game.Run(0.6f);
        // The label still reads full over full: the first click started the aim camera without
        // spending a round.
        Assert.True(game.Player.AimCamera.IsRunning && game.Sees($"{rifle.AmmoCount} / {rifle.AmmoCount}"));

        game.Press(Key.M);
        // No release is ever queued, so the button is still down when control passes to the other
        // body.
        InputQueue.MouseButton(MouseButton.Left, true);
        game.Run(0.5f);
        int left = rifle.CurrentAmmoCount;
        // More than two rounds must go in half a second, which proves that holding the button
        // keeps firing.
        Assert.True(left < rifle.AmmoCount - 2 && game.Sees($"{left} / {rifle.AmmoCount}"));
        game.TakeControlOf(other);
        game.Run(0.5f);
        // Another half second with the button down would have lowered the count if the trigger
        // were still pulled.
        Assert.Equal(left, rifle.CurrentAmmoCount);
    }

    [Fact]
    public void TheSuperHumanUndressesOthersOneInventoryAtATime()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid hero = game.Spawn<Humanoid>(CharactersContent.SuperHuman, game.Ahead(-6f));
        Humanoid king = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(1f));
        king.EquipItem(game.Spawn<Cloth>(ClothesContent.Crown, game.Ahead(9f)));
        game.Run(0.3f);
        // An ordinary body gets no "CHEF" entry; the hero below does, once close to the king.
        Assert.False(game.Sees("CHEF"));

        game.TakeControlOf(hero);
        game.WalkTo(game.Ahead(4f, right: 1.5f));
        game.WalkTo(PlayedGame.PositionOf(king) + Vector3.Right + Vector3.Forward * 0.5f);
        game.Press(Key.M);
        game.Click("CHEF");
        game.Click("Their clothes");
        game.Click("Hat");
        game.Run(0.2f);
        Assert.Empty(king.EquippedClothes);

        // Opening the player's own clothes has to replace the other panel, not join it.
        game.Click("Clothes");
        Assert.True(game.Sees("Your clothes") && !game.Sees("Their clothes"));
    }
}
