namespace Tarnwick.Data.Menus;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Gives every control of the game a click when the mouse presses it, and every toast a chime or a buzz.</summary>
internal sealed class ClickSounds : Component
{
    private SoundSource _source = null!;

    protected override void WhenCreated()
    {
        _source = SceneObject.Add(new SoundSource { Spatial = 0f });
        Toast.Shown += isGood => _source.PlayOnce(isGood ? InterfaceSounds.Success : InterfaceSounds.Refusal);
    }

    protected override void EachFrame()
    {
        if (!Mouse.WentDown(MouseButton.Left) || !UiPointer.IsOverUi)
            return;

        if (UiPointer.HitTest(Mouse.Position)?.GetInParents<Control>() is { IsUsable: true })
            _source.PlayOnce(InterfaceSounds.Click);
    }
}
