namespace CodeBase.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>The key cap of a button whose shortcut changes while the game runs.</summary>
public sealed class KeyBadge : Component
{
    [Authored] internal KeyShortcut _shortcut = null!;
    [Authored] internal Label _caption = null!;

    public void Set(Key key)
    {
        _shortcut.Key = key;
        _caption.Text = KeyNames.Printed(Keyboard.Caption(key));
        SceneObject.SetActive(key != Key.None);
    }
}
