namespace CodeBase.Gameplay.Entities._Base;

/// <summary>Takes paint on a collider's object and reports it to whoever owns the meshes.</summary>
public sealed class PaintSender : Component, IPaintable
{
    public event Action<PaintData, IPaintable>? PaintSignal;

    public void Paint(PaintData paintData)
    {
        PaintSignal?.Invoke(paintData, this);
        Log.Info($"Paint sent! {Transform.Name} ");
    }
}
