namespace CodeBase.UI;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;

/// <summary>One upload of a save. It works on a copy in a staging folder, so that the save itself is never touched.</summary>
internal abstract class SaveSharing(UIService uiService, UIPanel loadingPanel)
{
    /// <summary>The loading panel stays up this long at least, so that it does not flash.</summary>
    private const float ShortestWait = 0.5f;

    protected abstract string StagingFolder { get; }

    public async Task Run()
    {
        // Uploads share one folder and one window, so they go one at a time.
        if (loadingPanel.IsShowed || uiService.GetWindow<UIUploadModWindow>() is not null)
            return;

        loadingPanel.Show();
        try
        {
            var pause = Wait.RealSeconds(ShortestWait);
            await Wait.NextFrame;
            FileUtility.DeleteDirectoryIfExists(StagingFolder);
            ModData data = await Stage();
            await pause;
            if (await uiService.OpenWindow<UIUploadModWindow>(data, loadingPanel) is { } window)
                Follow(window);
        }
        finally
        {
            loadingPanel.IfAlive()?.Hide();
        }
    }

    /// <summary>Copies a save's folder into a staging folder, and gives the copy's path.</summary>
    public static string CopyDirectory(string sourcePath, string stagingFolder)
    {
        string destination = Directory.CreateDirectory(Path.Combine(stagingFolder, Path.GetFileName(sourcePath))).FullName;
        foreach (string file in Directory.GetFiles(sourcePath))
            File.Copy(file, Path.Combine(destination, Path.GetFileName(file)), overwrite: true);
        foreach (string folder in Directory.GetDirectories(sourcePath))
            CopyDirectory(folder, destination);
        return destination;
    }

    protected static ModData Describe(string name, Texture logo, string folder, string tag) =>
        new() { Name = name, Logo = logo, FolderPath = folder, Tag = tag };

    protected abstract Task<ModData> Stage();

    /// <summary>Gives the copy the name that the player typed, which may be no valid file name, and says where it is now.</summary>
    protected abstract string Rename(string name);

    protected virtual void WhenUploaded() { }

    private void Follow(UIUploadModWindow window)
    {
        window.PreBuildModDataModifier += change =>
        {
            if (change.Name != change.Data.Name)
                (change.Data.FolderPath, change.Data.Name) = (Rename(change.Name), change.Name);
        };

        window.WindowClosed += Finish;

        void Finish(UIWindow closed)
        {
            window.WindowClosed -= Finish;
            loadingPanel.IfAlive()?.Hide();
            if (window.LastUploadSucceeded)
                WhenUploaded();
            FileUtility.DeleteDirectoryIfExists(StagingFolder);
        }
    }
}
