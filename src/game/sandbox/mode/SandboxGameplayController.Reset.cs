namespace CodeBase.Gameplay.GameplayControllers;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;

public sealed partial class SandboxGameplayController
{
    private const string ResetPlacement = "Reset";

    private bool _reseting;

    /// <summary>Raised before any ad.</summary>
    public event Action? ResetStarted;

    /// <summary>Raised with whether the player has a new character.</summary>
    public event Action<bool>? ResetEnded;

    /// <summary>Gives the player a new character at the spawn point, every fourth time after an ad. The old one stays.</summary>
    public void ResetPlayer()
    {
        if (_reseting)
            return;

        _reseting = true;
        ResetStarted?.Invoke();
        if (_persistentDataService.LoadResetButtonState())
            _advertisingService.ShowRewardAds(() => Reset().Unawaited(), () => EndReset(succeeded: false), ResetPlacement);
        else
            Reset().Unawaited();
    }

    private async Task Reset()
    {
        bool succeeded = false;
        try
        {
            succeeded = this.IsAlive() && Scene.Find<SceneHandler>() is { } sceneHandler && await TryReplaceCharacter(sceneHandler);
        }
        finally
        {
            EndReset(succeeded);
        }
    }

    /// <summary>Changes nothing until the new character exists, so that a failure leaves the player as they were.</summary>
    private async Task<bool> TryReplaceCharacter(SceneHandler sceneHandler)
    {
        List<InteractableObject> oldBodies = Scene.FindAll<InteractableObject>(includeInactive: true).FindAll(PlayerPresence.IsOwnBody);

        if (await sceneHandler.CreatePlayerCharacter() is not { } character || !this.IsAlive())
            return false;

        // The eyes of a dead body look at the sky or into the ground.
        ViewSteering.View.Rotation = character.Root.Rotation;
        if (!_player.TryBindInteractable(character))
            return false;

        oldBodies.ForEach(body => body.SceneObject.Tag = SceneObject.Untagged);
        if (IsActive)
            Deactivate(bindLastInteractable: false);

        return true;
    }

    private void EndReset(bool succeeded)
    {
        _reseting = false;
        if (succeeded && _persistentDataService.LoadResetButtonState())
            _persistentDataService.DropResetButtonState();
        else if (succeeded)
            _persistentDataService.SaveResetButtonState();

        ResetEnded?.Invoke(succeeded);
    }

    private void ResetOnCanceled(ActionContext context) => ResetPlayer();
}
