/*
 * Copies a small tree with Instantiate and checks what the copied Holder components contain.
 * References into the tree must lead to the copies, while outside objects and the curve stay
 * shared.
 */
namespace Tarnwick.Engine.Tests;

public sealed class CopyingTests
{
    [Fact]
    public void ReferencesInsideTheTreeAreRemappedAndTheRestIsKept()
    {
        using var engine = TestEngine.Start();
        var outside = new SceneObject("outside");
        Holder original = new SceneObject("root").Add<Holder>();
        Holder child = original.SceneObject.AddChild("child").Add(new Holder { IsEnabled = false });
        // One Link sits under two keys, so the copy must also hold a single Link under both. The
        // keys are out of alphabetical order to show that insertion order is kept.
        var link = new Link(child.Transform);
        original.Links = new() { ["b"] = link, ["a"] = link, ["out"] = new Link(outside.Transform) };
        original.Pairs.Add((child, 3));
        (original.Shape, original.Tuned, original.Scratch) = (Curve.Constant(1f), 5f, 7f);
        // Wire takes its target apart from a static delegate, so the copy can call its own child.
        // The plain subscriber must stay behind.
        original.Rang.Wire(child, static target => target.Scratch++);
        original.Rang.Invoked += () => Assert.Fail("Subscribers must not be copied.");

        Holder copy = original.Instantiate();
        Holder childCopy = copy.Transform.Find("child")!.Require<Holder>();
        copy.Rang.Invoke();

        Assert.Equal(["b", "a", "out"], copy.Links.Keys);
        Assert.Same(childCopy.Transform, copy.Links["a"].End);
        Assert.Same(copy.Links["a"], copy.Links["b"]);
        Assert.Same(outside.Transform, copy.Links["out"].End);
        Assert.Equal([(childCopy, 3)], copy.Pairs);
        Assert.Same(original.Shape, copy.Shape);
        // Tuned is marked Authored and is copied; Scratch is not and starts at 0.
        Assert.Equal((5f, 0f, false), (copy.Tuned, copy.Scratch, childCopy.IsEnabled));
        Assert.Equal((0f, 1f), (child.Scratch, childCopy.Scratch));
    }

    private sealed record Link(Transform End);

    private sealed class Holder : Component
    {
        public readonly Callback Rang = new();
        public readonly List<(Holder Holder, int Count)> Pairs = [];
        [Authored] internal float Tuned;
        internal float Scratch;

        public OrderedDictionary<string, Link> Links { get; set; } = [];

        public Curve? Shape { get; set; }
    }
}
