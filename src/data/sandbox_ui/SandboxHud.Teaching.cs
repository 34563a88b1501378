/*
 * Builds the HUD's teaching: a staged guide to the first spawn, NEW badges on buttons, and an
 * explanation for each tool. MarkedNew creates the tutorial part for a phase, and Explanation
 * later looks that part up to store its panel in it. So the marked button of a phase has to be
 * built before its explanation, and the guide after the controls it points at.
 */
namespace Tarnwick.Data.SandboxUI;

using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class SandboxHud
{
    private readonly SandboxTutorial _hints = new();

    /// <summary>
    /// The stages copy these fields when this runs, so the spawn panel and its catalogue must be
    /// built already; a button created later would leave a null behind.
    /// </summary>
    private Node FirstSpawnGuide() => Tutorials.Guide(0, new SandboxGameplayControllerTutorial
    {
        _completeAfterLastStage = true,
        _tutorialStages =
        [
            new SandboxSimpleButton
            {
                // The keys are repeated by hand, save for the catalogue key: if Spawn moves from F
                // in SpawnPanel, its stage here must follow.
                _button = _window._switchSandboxModeButton,
                _key = Key.Tab,
                _advice = "Leave your body and fly. That is where things are made.",
            },
            new SandboxSimpleButton
            {
                _button = _spawning._entitiesGridButton,
                _key = CatalogueParts.CatalogueKey,
                _advice = "Open the catalogue. Everything that you can spawn is in there.",
            },
            new SandboxGridPanelButton
            {
                _entitiesGrid = _spawning._entitiesGrid._entitiesGrid,
                _key = Key.Enter,
                _advice = "Pick someone to keep you company.",
            },
            new SandboxQuickPanelButton
            {
                _quickSpawnPanel = _spawning._quickSpawnPanel,
                _key = Key.Digit1,
                _advice = "Your last five picks wait here, each with a number key.",
            },
            new SandboxSimpleButton
            {
                _button = _spawning._spawnEntityButton,
                _key = Key.F,
                _advice = "Now spawn your pick at the marker.",
            },
        ],
    });

    /// <summary>Makes the button the one that completes a phase, and marks it until then.</summary>
    private Node MarkedNew(Node button, TutorialPhase phase)
    {
        Node badge = Ui.Badge("NEW", Theme.Success).At(Spot.Bottom, -Theme.Gap - 2f).Hidden();
        // Require needs the button component to be on the node already, so call AsButton or
        // AsHighlighted before this.
        _hints._sandboxTutorialParts.Add(
            new SandboxTutorialPart { _tutorialPhase = phase, _triggerButton = button.SceneObject.Require<UIButton>(), _hints = [badge] });
        return button.Holding(badge);
    }

    private Node SpawnExplanation() => Explanation(TutorialPhase.Spawning, "Spawning", [Icons.Tiles, Icons.Crosshair, Icons.Person],
        ("C", "Pick from the catalogue"), ("F", "Spawn it at the marker"),
        ("T", "Take a weapon or clothes"), ("Tab", "Back to your character"));

    private Node ControlExplanation() => Explanation(TutorialPhase.Controlling, "Taking control", [Icons.Crosshair, Icons.Mind, Icons.Run],
        ("Mouse", "Aim at someone"), ("G", "Become them"), ("Tab", "Fly again"));

    private Node BuildExplanation() => Explanation(TutorialPhase.Building, "Building", [Icons.Wall, Icons.Magnet, Icons.Building],
        ("C", "Choose a piece"), ("F", "Place it: pieces snap together"), ("I  O", "Turn it"), ("2", "Switch to demolishing"));

    /// <summary>
    /// The out argument is worked out before the call, so a phase without a part fails before its
    /// explanation is built.
    /// </summary>
    private Node Explanation(TutorialPhase phase, string title, Sprite[] story, params (string Keys, string Does)[] steps) =>
        Tutorials.Explanation(title, story, steps, out PartOf(phase)._videoPanel);

    /// <summary>
    /// Single throws if the phase has no part or has two, so mark just one button per phase.
    /// </summary>
    private SandboxTutorialPart PartOf(TutorialPhase phase) => _hints._sandboxTutorialParts.Single(part => part._tutorialPhase == phase);
}
