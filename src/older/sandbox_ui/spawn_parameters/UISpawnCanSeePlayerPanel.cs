/// <summary>Whether new characters take notice of the player.</summary>
public sealed class UISpawnCanSeePlayerPanel : SpawnSwitchSubPanel
{
    protected override bool IsOn
    {
        get => Parameters.CanSeePlayer;
        set
        {
            Parameters.CanSeePlayer = value;
            Analytics.SendSandboxCanSeePlayerButtonPressedEvent();
        }
    }
}
