/*
 * Plays through clothing in the running game: garments are spawned near the player, put on by key
 * from the nearby list and taken off by clicks in the inventory. The checks read both the player's
 * equipped clothes and the interface, so the two have to agree. The last scenario passes over the
 * interface and equips other characters directly, to show that outfits fit together. Each test
 * starts a game of its own and disposes of it at the end.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Clothes;
using Tarnwick.Engine.Input;
using static Tarnwick.Data.Clothes.ClothesContent;

public sealed class ClothesScenarios
{
    [Scenario("player-dresses")]
    public void ClothesArePutOnFromTheNearbyListAndTakenOffInTheInventory()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid player = game.Player;
        // The order of dropping matters, as the expectations below take the hat, the jacket and
        // then the helmet to be put on in turn.
        Cloth hat = Drop(TopHat, right: 0.4f);
        Cloth jacket = Drop(DinnerJacket, right: 0.9f);
        Cloth helmet = Drop(CrashHelmet, right: -0.6f);
        game.Run(0.5f);
        game.Picture("nearby");

        Wear();
        Wear();
        Assert.Equal([hat, jacket], player.EquippedClothes);
        Assert.False(game.Sees("TOP HAT"));
        // The helmet takes the hat's place, so there are still two garments, and the newest comes
        // last.
        Wear();
        Assert.Equal([jacket, helmet], player.EquippedClothes);

        game.Press(Key.I);
        game.Run(0.3f);
        Assert.False(Cursor.IsCaptured);
        game.Picture("inventory");
        game.Click("Boots");
        game.Click("Mask");
        game.Run(0.2f);
        // Two clicks take off one garment, the helmet. The jacket stays, and its part is the only
        // one still highlighted.
        Assert.Equal([jacket], player.EquippedClothes);
        Assert.Equal([ClothPart.Shirt], Scene.FindAll<UIInventoryClothItem>().Where(item => item.IsHighlighted)
            .Select(item => item.ClothPart));

        // The buttons are still reported after the panel has been closed once.
        game.Press(Key.I);
        game.Run(0.1f);
        Assert.True(Cursor.IsCaptured);
        game.Press(Key.I);
        // Listening starts after the panel has been reopened, so the list holds just what the
        // click reports. Assert.Single also fails if the click is reported twice.
        List<string> events = [];
        game.Service<AnalyticsService>().OnEventSended += (text, _) => events.Add(text);
        game.Click("Shirt");
        Assert.Contains("InventoryMain", Assert.Single(events));

        Cloth Drop(ClothEntity garment, float right)
        {
            Cloth cloth = game.Spawn<Cloth>(garment, game.Ahead(0.6f, right));
            // Waits until the garment's name shows in the list before the next one is dropped,
            // which keeps the order of the entries certain.
            game.WaitFor(garment.Name.ToUpperInvariant());
            return cloth;
        }

        void Wear()
        {
            game.Press(Key.G);
            game.Run(0.3f);
        }
    }

    [Fact]
    public void TheNearbyListKeepsNothingThatIsOutOfReachOrGone()
    {
        using var game = PlayedGame.StartIn("Plane");
        InteractSensor sensor = game.Player.InteractSensor;
        InteractableObject crown = game.Spawn(Crown, game.Ahead(0.8f));

        // Lost and found again while its entry is still loading.
        sensor.Sensor.Pulse();
        sensor.Sensor.Clear();
        sensor.Sensor.Pulse();
        game.Run(0.3f);
        // Inactive buttons are counted too, so a hidden leftover of the first, interrupted loading
        // would be found.
        Assert.Single(Scene.FindAll<UIItemPreviewButton>(includeInactive: true));

        // Walks backwards until the crown is out of reach; it still exists and must come back into
        // the list on return.
        game.Hold(Key.S, seconds: 1.5f);
        Assert.False(game.Sees("CROWN"));
        game.WalkTo(crown.Transform.Position, within: 1.3f);
        game.WaitFor("CROWN");
        // Destroys the crown while it is listed, so the entry must go without the player having
        // moved away.
        crown.DestroySelf();
        game.Run(0.3f);
        Assert.Empty(Scene.FindAll<UIItemPreviewButton>(includeInactive: true));
    }

    [Scenario("cast")]
    public void EveryoneStandsAndEveryGarmentCanBeWorn()
    {
        using var game = PlayedGame.StartIn("Plane");
        // Sorting makes the parts comparable with the enum's values in order. A new ClothPart
        // therefore needs at least one garment that uses it.
        Assert.Equal(Enum.GetValues<ClothPart>(), All.SelectMany(PartsOf).Distinct().Order());

        // The player is filtered out before numbering, so that no gap is left in the row.
        List<Humanoid> people =
            [.. CharactersContent.All.Where(one => one != CharactersContent.Player).Select((one, i) => Stand(one, i, 7f))];
        game.Press(Key.X);
        game.Run(0.5f);
        Show("people", 7f);
        Assert.All(people, person => Assert.False(person.IsRagdollFalling));

        ClothEntity[][] outfits =
        [
            [TopHat, DinnerJacket], [RanchHat, CargoTrousers, Sunglasses], [HardHat, RubberBoots, Rucksack], [Crown, PlateArmour],
            [CrashHelmet, BoxingGloves], [GasMask, Hoodie, ArmouredVest],
        ];
        people.ForEach(person => person.DestroySelf());
        foreach ((int i, ClothEntity[] outfit) in outfits.Index())
        {
            // Six outfits take places 4 to 9, which lie evenly about the centre at 6.5.
            Humanoid model = Stand(i % 2 == 0 ? CharactersContent.Citizen : CharactersContent.Runner, i + 4, 5f);
            // The garments are spawned 50 up, well away from the scene, and are equipped from
            // there without being picked up.
            Array.ForEach(outfit, garment => model.EquipItem(game.Spawn<Cloth>(garment, Vector3.Up * 50f)));
            // A garment that pushed out another would lower the count, so the pieces of an outfit
            // must not compete for a part.
            Assert.Equal(outfit.Length, model.EquippedClothes.Count);
        }

        // Lays the garments out eight to a row, from x -2.1 to 2.1, with a new row 1.1 further
        // away after each eight.
        foreach ((int i, ClothEntity garment) in All.Index())
            game.Spawn(garment, new Vector3(i % 8 * 0.6f - 2.1f, 0.05f, 2.6f + i / 8 * 1.1f));
        Show("clothes", 3f);

        Humanoid Stand(CharacterEntity one, int place, float distance) =>
            game.Spawn<Humanoid>(one, new Vector3((place - 6.5f) * 0.9f, 0f, distance), yaw: 180f);

        void Show(string name, float distance)
        {
            game.LookAt(new Vector3(0f, 1f, distance));
            game.Run(0.5f);
            game.Picture(name);
        }

        // Reads the parts from the loaded prefab, so nothing has to be spawned to learn them.
        static List<ClothPart> PartsOf(ClothEntity garment) =>
            Assets.ByAddress.Load<Cloth>(garment.PrefabReference.Address!)!.ClothData.Parts;
    }
}
