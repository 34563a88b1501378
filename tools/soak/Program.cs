/*
 * Gathers the soak runs as subcommands and exits with the chosen one's code.
 */
using System.CommandLine;
using Tarnwick.Soak;

var command = new RootCommand("The long forms of the reliability tests.")
{
    MonkeyCommand.Build(),
    FilesCommand.Build(),
    KillsCommand.Build(),
    SavesCommand.Build(),
};
return command.Parse(args).Invoke();
