namespace CodeBase.Gameplay.Entities.Building;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>What everything that breaks does alike.</summary>
internal static class Debris
{
    /// <summary>From two seconds less to one more, so that a heap does not vanish all at once.</summary>
    public static Wait WaitAbout(float seconds) => Wait.Seconds(seconds + Chance.Range(-2, 2));

    /// <summary>Frees a piece from what it was part of, and blows it away from the middle.</summary>
    public static void Throw(Body piece, float force, Vector3 center, float radius)
    {
        piece.SetActive(true);
        piece.Transform.SetParent(null);
        piece.AddExplosionForce(force, center, radius);
    }

    /// <summary>Demolishes something without being struck by the pieces.</summary>
    public static void Smash(this Body smasher, IDemolishionable target)
    {
        target.Demolish(withExplode: true);
        foreach (Body fragment in target.Fragments.Where(static fragment => fragment.IsAlive()))
            PhysicsWorld.IgnorePair(smasher, fragment);
    }

    public static void PlayCrash(SoundSource source, List<SoundClip> clips)
    {
        source.SetActive(true);
        if (clips.Count > 0)
            source.PlayOnce(clips.Random());
    }
}
