/*
 * Switches the battle on and off by two means: SetFightersLooking turns the sight of fighters
 * already in the scene on or off, and SpawnBehaviour sets the mood for later spawns.
 */
using Game.InteractiveSystem;

public sealed partial class UISpawnPanel
{
    [Authored] internal UIHighlightedButton _battleButton = null!;
    [Authored] internal UIButton _stopBattleButton = null!;

    private static void SetFightersLooking(bool areLooking)
    {
        foreach (InteractableObject entity in Scene.FindAll<InteractableObject>())
        {
            // An entity without an ITarget gives null, which is not true, so it is included; only
            // those tagged Player are left out. Inactive collectors are searched too, or sight
            // once switched off could not be found again.
            if (FighterRoot(entity) is { } root && entity.GetInteractive<ITarget>()?.TargetTags.Contains(TargetTag.Player) != true)
                root.GetInChildren<TargetCollector>(includeInactive: true)?.SceneObject.SetActive(areLooking);
        }
    }

    /// <summary>Where a living fighter keeps its sight.</summary>
    private static Transform? FighterRoot(InteractableObject entity)
    {
        if (entity.GetInteractive<ICharacter>() is { } character)
            return character.IsHealthEnded ? null : character.RagdollCharacterController.AnimatorRoot;

        return entity.GetInteractive<ISkibidi>() is { IsHealthEnded: false } ? entity.Root : null;
    }

    private void ToggleBattle()
    {
        _analytics.SendSandboxBattleButtonPressedEvent();
        bool isOn = _spawner.SpawnParameters.SpawnBehaviour == SpawnBehaviour.Calm;
        SetFightersLooking(isOn);
        _spawner.SpawnParameters.SpawnBehaviour = isOn ? SpawnBehaviour.Angry : SpawnBehaviour.Calm;
        _battleButton.SetHighlighted(isOn);
    }
}
