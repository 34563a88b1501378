/*
 * Reads the tour's command line and hands it to one of four jobs, whose result becomes the exit
 * code. The flags for listing, probing and checking visits are tried in that order, and playing
 * scenarios is what remains when none is set.
 */
using System.CommandLine;
using Tarnwick.Desktop;
using Tarnwick.Tour;

var names = new Argument<string[]>("scenario") { Description = "Names, or beginnings of names. All scenarios if none is given." };
// The visits check reads its lists from this same folder, so it must be given the value that the
// scenarios were played with.
var output = new Option<string>("--out") { Description = "The folder for the pictures.", DefaultValueFactory = _ => "artifacts/tour" };
var list = new Option<bool>("--list") { Description = "Name the scenarios and play none." };
Option<WindowSize> size = WindowSize.NewOption();
// Nullable, so that leaving it out, which keeps the game's own level, differs from asking for
// level 0.
var quality = new Option<int?>("--quality") { Description = "Draw at this level, 0 to 3, whatever the game has set." };
var watch = new Option<bool>("--watch") { Description = "Draw every frame, for a person to watch, and time the drawing." };
var probe = new Option<bool>("--input-probe") { Description = "Play no scenario; print what real keyboard and mouse events come to." };
var visits = new Option<bool>("--check-visits")
{
    Description = "Play no scenario; name the scenes, windows and controllables that those played into the folder never came to.",
};

var command = new RootCommand("Plays the scenarios in a window and keeps their pictures.")
{
    names, output, list, size, quality, watch, probe, visits,
};
command.SetAction(given => given.GetValue(list) ? Tour.List()
    : given.GetValue(probe) ? InputProbe.Run()
    : given.GetValue(visits) ? Tour.CheckVisits(given.GetRequiredValue(output))
    : Tour.Play(
        given.GetValue(names) ?? [],
        new TourOptions(given.GetRequiredValue(output), given.GetValue(size), given.GetValue(quality), given.GetValue(watch))));
return command.Parse(args).Invoke();
