namespace Tarnwick.Testing;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;

public sealed partial class PlayedGame
{
    /// <summary>Presses Tab, unless the player is flying already.</summary>
    public void EnterSandboxMode()
    {
        if (Sandbox.IsActive)
            return;

        Press(Key.Tab);
        RunUntil(() => Sandbox.IsActive);
        Run(1f);
    }

    /// <summary>Takes the spawn tool, opens the catalogue, goes to the entry's category and clicks its card.</summary>
    public void PickFromCatalogue(ResourceEntity entry)
    {
        EnterSandboxMode();
        Press(Key.Z);
        RunFrames(2);
        Press(Key.C);
        WaitFor("Catalogue window");

        (UIHighlightedButton category, UIHighlightedButton tab) = Scene.Find<UISandboxEntitiesGrid>()!._selectCategoryButtons
            .SelectMany(top => ((UIEntitiesCategoryPanel)top.Value)._selectCategoryButtons
                .Where(sub => entry.ResourceTags.Contains(sub.Value)).Select(sub => (top.Key, sub.Key)))
            .First();
        ClickOn(category);
        ClickOn(tab);
        Click(entry.Name.ToUpperInvariant());
        RunUntil(() => Tool<SandboxSpawnerTool>().CurrentResourceEntity == entry);
    }

    /// <summary>Picks the entry, flies over the spot and presses F. Gives what appeared.</summary>
    public InteractableObject SpawnFromCatalogue(ResourceEntity entry, Vector3 spot)
    {
        PickFromCatalogue(entry);
        FlyTo(spot + new Vector3(0f, 4f, -6f), spot);

        List<InteractableObject> before = EntitiesOf(entry.ID);
        Press(Key.F);
        RunUntil(() => EntitiesOf(entry.ID).Except(before).Any());
        RunFrames(2);
        return EntitiesOf(entry.ID).Except(before).Single();
    }

    /// <summary>Takes the build tool, unfolds the part's category and clicks its card.</summary>
    public void PickBuildingPart(BuildEntity part)
    {
        EnterSandboxMode();
        Press(Key.B);
        RunFrames(2);
        UIButton category = Scene.Find<UISandboxBuilderEntitiesGridPanel>()!._selectCategoryButtons
            .First(tab => part.ResourceTags.Contains(tab.Value)).Key;
        Press(category.Require<KeyShortcut>().Key);
        Click(part.Name.ToUpperInvariant());
        Run(0.2f);
    }

    private void ClickOn(UIButton button)
    {
        RunUntil(() => button.IsRunning);
        RunFrames();
        ClickAt(button.Button.Rect.ScreenCenter);
        RunFrames(2);
    }
}
