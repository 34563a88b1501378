namespace Game.ExplodeableSystem;

/// <summary>Logs what a blast has reached. It is on no template.</summary>
public sealed class DebugLogExplodeInfo : ExplosionReactor
{
    public override string Name => "DEBUG LOG";

    public override void ExplodedReact(ExplosionData explosion)
    {
        Log.Info($" Explode type: {explosion.ExplodePositionType}");
        foreach (ExplosionContact contact in explosion.ExplosionContacts)
            Log.Info($"Exploded rigidbody: {contact.Rigidbody}");
    }
}
