/// <summary>A body that can be hidden from eyes and sensors.</summary>
public interface IInvisible
{
    bool IsVisible { get; }

    void SetInvisible();

    void SetVisible();
}
