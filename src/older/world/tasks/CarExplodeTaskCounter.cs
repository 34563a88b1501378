/// <summary>Counts its vehicle being wrecked.</summary>
public sealed class CarExplodeTaskCounter : TaskCounter
{
    [Authored] internal DamageableCore _damageable = null!;

    protected override TaskID Task => TaskID.CrashTester;

    protected override void WhenEnabled() => _damageable.Destroyed += Count;

    protected override void WhenDisabled() => _damageable.Destroyed -= Count;
}
