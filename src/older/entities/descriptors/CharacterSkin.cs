using Game.Older;

/// <summary>A skin that the wardrobe offers.</summary>
public sealed class CharacterSkin : ResourceEntity
{
    public SkinID SkinID { get; set; }
}
