namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Sandbox;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Shows a card's picture on a mesh in the world, as soon as that picture has been rendered.</summary>
public sealed class PictureBoard : Component
{
    [Authored] internal Visual _board = null!;

    public Sprite? Picture { get; set; }

    protected override void EachFrame() => _board.ShowPicture(Picture?.Texture);
}
