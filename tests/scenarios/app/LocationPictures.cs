/*
 * Checks each sandbox location's menu picture and then enters the location, all within one running
 * game.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

public sealed class LocationPictures
{
    [Scenario("location-pictures")]
    public void EveryLocationGetsAPictureThatIsKeptOnDiskAndCanBeEntered()
    {
        using var game = PlayedGame.Start();
        List<SceneEntity> locations = game.Service<StaticDataService>().GetAllSandboxScenesData();
        foreach (SceneEntity location in locations)
        {
            Sprite picture = game.Finish(location.LoadIcon())!;
            // The sprite can be there before its texture, so the pixels are read only after this
            // wait.
            game.RunUntil(() => picture.Texture is not null);
            // More than 10 different pixel values tell a real picture from a plain fill.
            Assert.True(picture.Texture!.Pixels.Distinct().Count() > 10, $"The picture of {location.Name} is blank.");
            // The file is named after the location's ID, and exactly one may exist in any
            // subfolder.
            Assert.Single(Directory.GetFiles(game.DataFolder, location.ID + ".png", SearchOption.AllDirectories));

            game.Enter(location);
            game.WaitUntilPlayable();
            game.Picture(location.Name);
        }
    }
}
