/*
 * Turns battle on or off, both for the living fighters in the scene and, through the spawn
 * parameters, for the spawner.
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
            // A fighter without an ITarget is included, since null differs from true; only those
            // that target the player are left alone. Inactive collectors have to be searched too,
            // or those switched off could not be found and switched on again.
            if (IsLivingFighter(entity) && entity.GetInteractive<ITarget>()?.TargetTags.Contains(TargetTag.Player) != true)
                entity.Root.GetInChildren<TargetCollector>(includeInactive: true)?.SceneObject.SetActive(areLooking);
        }
    }

    private static bool IsLivingFighter(InteractableObject entity) =>
        entity.GetInteractive<ICharacter>() is { IsHealthEnded: false } || entity.GetInteractive<ISkibidi>() is { IsHealthEnded: false };

    private void ToggleBattle()
    {
        _analytics.SendSandboxBattleButtonPressedEvent();
        // Calm turns to Angry, and any other behaviour turns to Calm.
        bool isOn = _spawner.SpawnParameters.SpawnBehaviour == SpawnBehaviour.Calm;
        SetFightersLooking(isOn);
        _spawner.SpawnParameters.SpawnBehaviour = isOn ? SpawnBehaviour.Angry : SpawnBehaviour.Calm;
        _battleButton.SetHighlighted(isOn);
    }
}
