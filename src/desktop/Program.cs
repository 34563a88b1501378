using System.CommandLine;
using Tarnwick.Desktop;

var dataFolder = new Option<string>("--data-dir")
{
    Description = "The folder for saves, preferences and the log.",
    DefaultValueFactory = _ => LaunchOptions.UsualDataFolder,
};
var size = WindowSize.NewOption();
var fullscreen = new Option<bool>("--fullscreen") { Description = "Fill the screen." };

var command = new RootCommand("Tarnwick, a physics sandbox.") { dataFolder, size, fullscreen };
command.SetAction(given => DesktopHost.Run(
    new LaunchOptions(given.GetRequiredValue(dataFolder), given.GetValue(size), given.GetValue(fullscreen))));
return command.Parse(args).Invoke();
