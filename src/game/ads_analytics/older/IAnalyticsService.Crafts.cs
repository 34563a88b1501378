/// <summary>The analytics of the older windows.</summary>
public partial interface IAnalyticsService
{
    void SendVehicleCraftingWindowButtonPressed(VehicleCraftingWindowButtonID buttonID);
}
