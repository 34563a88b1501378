namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Audio;

/// <summary>Plays a sound at a clip's event.</summary>
public sealed class PlaySound : CharacterActionReactor
{
    [Authored] internal SoundSource _source = null!;

    /// <summary>Takes of one sound, of which any is played.</summary>
    [Authored] internal SoundClip[] _clips = [];
    [Authored] internal float _volume = 1f;

    public override string Name => "PlaySound";

    public override void Invoke() => _source.PlayOnce(Chance.Pick(_clips), _volume * _source.Transform.WorldScale.X);
}
