/*
 * Answers the monkey's questions about a running PlayedGame, and acts on that game by key presses
 * or direct calls. State is read afresh at each call, so an answer may change from one frame to
 * the next. Scene tags and the loading window decide where the player is, while Visit and
 * HasRestoredASave tell what is being saved and whether a save stands. EveryPlace lists the
 * destinations with the signs that lead there from the main menu, and GetReadyInTheMenu provides
 * the map that one of them needs.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Props;
using Tarnwick.Engine.Input;

internal sealed class CurrentGeneration(PlayedGame game) : Generation
{
    /// <summary>
    /// Names both the map that GetReadyInTheMenu keeps and the sign that EveryPlace gives for it,
    /// so the two have to agree.
    /// </summary>
    private const string MapName = "Ready made";

    private static readonly ResourceTag[] Droppable =
        [ResourceTag.Creature, ResourceTag.Vehicle, ResourceTag.Weapon, ResourceTag.Prop, ResourceTag.Cloth];

    public override bool IsInMainMenu => game.ActiveScene is { SceneTag: SceneTag.MainMenu } && !IsLoading;

    public override bool IsLoading => Scene.Find<UILoadingWindow>() is { IsOpen: true };

    public override bool IsInSandbox => game.ActiveScene is { SceneTag: SceneTag.Sandbox or SceneTag.MapEditorPlaymode } && !IsLoading;

    public override bool IsFlying => Scene.Find<SandboxGameplayController>() is { IsActive: true };

    /// <summary>
    /// What the game reports as controlled counts only in a sandbox or while a map is tried, and
    /// only if it is an InteractableObject.
    /// </summary>
    public override Component? Bound => IsInSandbox || Scene.Find<MapEditorController>() is { IsInPlaymode: true }
        ? (game.Controlled as InteractableObject).IfAlive()
        : null;

    public override Component? OwnBody => PlayerPresence.OwnBody;

    /// <summary>
    /// Leaves out MapEditorPlaymode, though IsInSandbox takes it in: a map played there has no
    /// visit.
    /// </summary>
    public override Visit? Visit =>
        game.ActiveScene is { SceneTag: SceneTag.Sandbox or SceneTag.MapEditor } scene && Scene.Find<SceneHandler>() is { } handler
            ? new Visit(handler, game.Service<FileManagementService>(), scene.ID, scene.SceneTag == SceneTag.MapEditor)
            : null;

    public override bool HasRestoredASave
    {
        get
        {
            // The later of the two messages decides. A restored save followed by the start of
            // another scene gives false, and so does a log with neither.
            string? last = game.Lines.Select(line => line.Text)
                .LastOrDefault(text => text.Contains("LoadSave finished") || text.Contains("Start loading scene"));
            return last?.Contains("LoadSave finished") == true;
        }
    }

    public override IEnumerable<Component> LivingPeople =>
        Scene.FindAll<Humanoid>().Where(person => person is { IsInitialized: true, IsLifeless: false });

    public Place[] EveryPlace()
    {
        StaticDataService data = game.Service<StaticDataService>();
        // Recognised by the scene itself, as a tag would not tell one location from another. The
        // signs run from the menu inwards, because Follow tries the last one first.
        IEnumerable<Place> locations = data.GetAllSandboxScenesData().Where(scene => scene.ResourceState == ResourceState.Unlocked)
            .Select(scene => new Place(scene.Name, () => game.ActiveScene == scene, ["PLAY", scene.Name, "Load"]));
        return
        [
            .. locations,
            Tagged(SceneTag.MainMenu),
            Tagged(SceneTag.MapEditorPlaymode, "PLAY", "My maps", MapName),
            Tagged(SceneTag.MapEditor, "EDITORS", "Map editor"),
            Tagged(SceneTag.CraftEditor, "EDITORS", "Craft editor"),
            Tagged(SceneTag.StickmansEditor, "EDITORS", "Stickman editor"),
        ];

        Place Tagged(SceneTag tag, params string[] signs) => new(tag.ToString(), () => game.ActiveScene?.SceneTag == tag, signs);
    }

    /// <summary>Each time, as the monkey may have deleted the map in the editor since.</summary>
    public override void GetReadyInTheMenu() => game.Keep(PlayedGame.MapOf(MapName));

    /// <summary>
    /// With a player in the scene, a usable button is not enough: there must be something under
    /// control, the free camera, or one of two texts on the screen. Elsewhere any usable control
    /// will do.
    /// </summary>
    public override bool HasSomethingToDo(bool seesAControl) => Scene.Find<PlayerManager>() is { } player
        ? player.CurrentInteractableObjectController is not null || IsFlying || game.Sees("You are dead") || game.Sees("Stop")
        : seesAControl;

    public override Vector3 MiddleOf(Component entity) =>
        entity is Being being ? being.RagdollAnimator.Anchor.Body.Position : entity.Transform.Position + Vector3.Up;

    /// <summary>
    /// Anything other than a being counts as standing.
    /// </summary>
    public override bool IsOnItsFeet(Component entity) =>
        entity is not (Being { IsLifeless: true } or Being { RagdollAnimator.IsDown: true });

    public override string Drop(Vector3 spot, Random random)
    {
        // The kind is drawn first, so each has the same chance however many entries it has.
        ResourceTag kind = random.GetItems(Droppable, 1)[0];
        ResourceEntity entry =
            random.GetItems([.. game.Service<StaticDataService>().GetEntitiesByTag(kind).Where(UIEntitiesGrid.IsOffered)], 1)[0];
        InteractableObject dropped = game.Spawn(entry, spot, random.Next(360));
        if (random.Next(3) > 0)
            GetInto(dropped);

        return entry.Name;
    }

    public override IEnumerable<(string Name, Action Befall)> FatesOf(Component entity)
    {
        yield return ("delete", () => EntityRemoval.Remove((InteractableObject)entity));
        // The spot is worked out when the fate befalls, not when it is listed, as the entity may
        // have moved by then.
        yield return ("bomb", () => game.Spawn<ExplosiveBarrel>(Hazards.Barrel, MiddleOf(entity) + Vector3.UnitX).Explode());
        if (entity is Game.ExplosionSystem.IExplodeable explosive)
            yield return ("explode", explosive.Explode);
        if (entity is Humanoid person)
            yield return ("kill", person.Kill);
        if (entity is RagdollCreature creature)
            yield return ("kill", () => creature._healthContainer.DecreaseHealthCount(int.MaxValue));
    }

    public override void LetTimeRun()
    {
        if (WorldChecks.IsTimeFrozen)
            game.Press(Key.Slash);
        if (Clock.Scale < 1f)
            game.Press(Key.F5);
    }

    public override void ClearAll() => game.Press(Key.F8);

    private void GetInto(InteractableObject entity)
    {
        // A vehicle is walked up to, which takes a person; with anything else bound, it is left
        // alone.
        if (entity is Vehicle && Bound is Humanoid)
            WalkInto(game, entity.Root, Key.G);
        else if (entity is not Vehicle)
            entity.TakeControl();
    }
}
