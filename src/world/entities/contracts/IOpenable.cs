/// <summary>A door.</summary>
public interface IOpenable
{
    bool IsOpen { get; }

    /// <summary>
    /// The interface enforces nothing here: honouring it is up to implementers.
    /// </summary>
    bool Blocked { get; }

    void Open();

    void Close();
}
