namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;

/// <summary>
/// Room for the numbers that a <see cref="JointGroup"/> needs during one sub-step only, some 30 kB for a person. Groups that are solved
/// one after another borrow the same sheet, which so stays in the processor's nearest cache; a crowd with one each fits in none.
/// </summary>
internal sealed unsafe class Worksheet
{
    private const int CacheLine = 64;

    private byte[] _pinned = [];
    private byte* _start;

    [field: ThreadStatic]
    private static Stack<Worksheet> Spare => field ??= [];

    /// <summary>To be given back on the same thread.</summary>
    public static Worksheet Borrow() => Spare.TryPop(out Worksheet? sheet) ? sheet : new Worksheet();

    public void GiveBack() => Spare.Push(this);

    /// <summary>Divides the sheet up. Nothing is cleared.</summary>
    public void LayOut(int nodeCount, int rowCount, out NodeMotion* motions, out JointRow* rows)
    {
        int size = nodeCount * sizeof(NodeMotion) + rowCount * sizeof(JointRow) + CacheLine;
        if (_pinned.Length < size)
        {
            _pinned = GC.AllocateArray<byte>(Math.Max(size, _pinned.Length * 2), pinned: true);
            _start = (byte*)((Marshal.UnsafeAddrOfPinnedArrayElement(_pinned, 0) + CacheLine - 1) & -CacheLine);
        }

        motions = (NodeMotion*)_start;
        rows = (JointRow*)(motions + nodeCount);
    }
}
