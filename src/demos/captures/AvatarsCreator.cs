using Tarnwick.Engine.Rendering;

/// <summary>Keeps the main camera's view as a picture for an avatar or for a store's offer.</summary>
public sealed class AvatarsCreator : Component
{
    private const string SpritesFolder = "Assets/_Tarnwick/3. Art/Sprites";

    /// <summary>Empty for the working folder.</summary>
    [Authored] internal string _projectFolder = "";

    public void CreateAvatar() => Create("NewAvatars/avatar", width: 512, height: 512);

    public void CreateOffer() => Create("Offers/offer", width: 2778, height: 1284);

    private void Create(string name, int width, int height) => Captures.Write(
        Path.Combine(_projectFolder, SpritesFolder, $"{name}{DateTime.Now.ToFileTime()}.png"),
        Camera.Main!.Capture(width, height).EncodePng());
}
