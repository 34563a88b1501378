/// <summary>Counts its vehicle being wrecked.</summary>
public sealed class CarExplodeTaskCounter : TaskCounter
{
    [Authored] internal DamageableCore _damageable = null!;

    protected override TaskID Task => TaskID.CrashTester;

    /// <summary>
    /// Subscribed from creation, so a wreck counts even while this component is disabled.
    /// </summary>
    protected override void WhenCreated() => _damageable.Destroyed += Count;
}
