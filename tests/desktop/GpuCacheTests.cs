/*
 * Checks when a cache makes and frees uploads for meshes. The factory records each upload it makes
 * in a list, so the tests can compare how many were made with how many are still held. Frames go
 * through DrawFrame, which fetches the meshes and then ends the frame.
 */
namespace Tarnwick.Desktop.Tests;

using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;

public sealed class GpuCacheTests
{
    private readonly List<Upload> _uploads = [];
    private readonly GpuCache<Mesh, Upload> _cache;

    public GpuCacheTests() => _cache = new(mesh => mesh.Revision, _ =>
    {
        _uploads.Add(new Upload());
        return _uploads[^1];
    });

    private int Held => _uploads.Count(upload => !upload.IsFreed);

    [Fact]
    public void AMeshRebuiltEveryFrameHoldsOneUpload()
    {
        var mesh = new Mesh();
        for (int frame = 0; frame < 100; frame++)
        {
            mesh.Positions = [new Vector3(frame)];
            DrawFrame(mesh);
            // Each new Positions array calls for a new upload, so the previous one has to be freed
            // by the end of the same frame.
            Assert.Equal(1, Held);
        }
    }

    [Fact]
    public void ACopySharesUntilItChangesAndUnusedUploadsAreFreed()
    {
        var original = new Mesh();
        Mesh copy = original.Copy();
        DrawFrame(original, copy);
        Assert.Single(_uploads);

        copy.MarkChanged();
        DrawFrame(original, copy);
        Assert.Equal((2, 2), (_uploads.Count, Held));

        // The original is no longer drawn, so the first upload must go while the copy keeps the
        // second.
        for (int frame = 0; frame < 1000; frame++)
            DrawFrame(copy);

        Assert.Equal([true, false], _uploads.Select(upload => upload.IsFreed));
    }

    private void DrawFrame(params Mesh[] meshes)
    {
        foreach (Mesh mesh in meshes)
            Assert.False(_cache.Get(mesh).IsFreed);

        _cache.EndFrame();
    }

    private sealed class Upload : IDisposable
    {
        public bool IsFreed { get; private set; }

        public void Dispose() => IsFreed = true;
    }
}
