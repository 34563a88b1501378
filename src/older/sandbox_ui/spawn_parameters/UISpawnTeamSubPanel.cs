/// <summary>The team of new characters.</summary>
public sealed class UISpawnTeamSubPanel : SpawnChoiceSubPanel<SpawnTeam>
{
    protected override SpawnTeam Value
    {
        get => Parameters.SpawnTeam;
        // The old value is not compared, so clicking the team already chosen is reported as well.
        set
        {
            Parameters.SpawnTeam = value;
            Analytics.SendSandboxChangeTeamButtonPressedEvent(value.ToString());
        }
    }
}
