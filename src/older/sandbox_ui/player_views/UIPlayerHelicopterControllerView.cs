/// <summary>The controls of a helicopter.</summary>
public sealed class UIPlayerHelicopterControllerView : UISeatedControllerView<IHelicopter>;
