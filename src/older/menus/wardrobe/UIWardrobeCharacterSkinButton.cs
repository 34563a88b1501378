using Tarnwick.Engine.Injection;
using Tarnwick.Engine.UI;

/// <summary>The card of one skin. A dot marks the one that is worn.</summary>
public sealed class UIWardrobeCharacterSkinButton : UIHighlightedButton
{
    [Authored] internal Image _avatar = null!;
    [Authored] internal Label _name = null!;
    [Authored] internal SceneObject _applyedDot = null!;

    public CharacterSkin SkinEntity { get; private set; } = null!;

    [NotInjected]
    public void Construct(CharacterSkin skin) => SkinEntity = skin;

    public void Init() => (_avatar.Sprite, _name.Text) = (SkinEntity.UIIcon, SkinEntity.ResourceName.ToUpperInvariant());

    public void SetApplyedState(bool isWorn) => _applyedDot.SetActive(isWorn);
}
