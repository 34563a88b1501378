/*
 * Presses the buttons of the capture studio and reads back the files they write. The mesh
 * optimizer must have thinned the ball before the model is exported, and the log line about
 * ExportAll must appear before any picture is opened. Read loads files from the game's data
 * folder, and HeightOfHole tells the stump masks apart.
 */
namespace Tarnwick.Scenarios;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Fbx;

public sealed class CaptureStudioScenario
{
    [Scenario("demo-capture-studio")]
    public void EachButtonWritesItsFile()
    {
        using var game = PlayedGame.StartAt("capture-studio");
        MeshOptimizerTester ball = Scene.Find<MeshOptimizerTester>()!;
        int allFaces = ball.FaceNumber;
        game.RunUntil(() => ball.ReportedQuality < 12f);
        Assert.InRange(ball.FaceNumber, 1, allFaces / 4);
        game.Click("FBX MODEL");
        game.WaitFor($"Wrote {TestExport.FilePath}");
        game.Picture("studio");

        foreach (string tool in (string[])["SCREENSHOT", "AVATAR", "MATERIAL", "TEXTURE", "DAMAGE MASK", "STUMP MASKS"])
            game.Click(tool);
        game.RunUntil(() => game.CountLines("ExportAll is done!") == 1);

        string[] pictures = ["capture-studio", "avatar*", "Shader*", "Exported*"];
        Assert.Equal([1920, 512, 512, 1024], pictures.Select(name => Read(name).Width));
        Assert.Equal((1f, 0f), (Read("Alpha_R8")[0, 0].A, Read("Alpha_R8")[32, 32].A));
        Assert.True(HeightOfHole(Read("*_Head")) > HeightOfHole(Read("*_LeftArm")));
        Assert.True(HeightOfHole(Read("*_RightArm")) > HeightOfHole(Read("*_RightLeg")));
        Assert.Contains(FbxUtility.FromFile(TestExport.FilePath).Document.Objects!.Children, IsBall);

        // Single demands exactly one match in the whole folder tree, so a missing file fails and
        // so does a second one with a fitting name.
        Texture Read(string name) => TextureUtility.Load(
            File.ReadAllBytes(Directory.GetFiles(game.DataFolder, name + ".png", SearchOption.AllDirectories).Single()))!;

        static bool IsBall(FbxNode node) => node.Properties is [_, "Model::Ball", "Mesh"];
    }

    /// <summary>
    /// Averages the rows of the fully transparent pixels. Integer division turns an index into its
    /// row: in a mask 4 wide, pixel 9 lies in row 2. A mask without a hole makes Average throw.
    /// </summary>
    private static double HeightOfHole(Texture mask) =>
        mask.Pixels.Index().Where(pixel => pixel.Item.A == 0).Average(pixel => pixel.Index / mask.Width);
}
