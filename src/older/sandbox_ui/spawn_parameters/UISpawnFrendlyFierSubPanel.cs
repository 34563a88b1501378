/// <summary>The friendly-fire switch.</summary>
public sealed class UISpawnFrendlyFierSubPanel : SpawnSwitchSubPanel
{
    /// <summary>
    /// Works directly on the spawner's own parameters; no copy is kept.
    /// </summary>
    protected override bool IsOn { get => Parameters.FrendlyFire; set => Parameters.FrendlyFire = value; }
}
