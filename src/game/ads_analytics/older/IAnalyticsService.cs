using CodeBase.Infrastructure.Services;

/// <summary>The analytics of the older generation. It works without being initialised.</summary>
[Shared]
public interface IAnalyticsService : IService
{
    void SendGameStartEvent();

    void SendVehicleCraftingWindowButtonPressed(VehicleCraftingWindowButtonID buttonID);
}
