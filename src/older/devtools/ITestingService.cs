/*
 * Lets developer tools reset cooldowns, tasks, money and saves, reload the location and set the
 * workshop's test mode through one service.
 */
using CodeBase.Infrastructure.Services;

/// <summary>A tester's switches in the older game.</summary>
public interface ITestingService : IService
{
    void DropAllData();

    void ResetInterCD();

    void ResetAdsCD();

    void ResetTasks();

    void Get100000Money();

    void ResetMoney();

    void ReloadLocation();

    void ClearLocationSaves();

    void ResetPlayerSkin();

    void SetWorkshopTestMode(bool isTest);
}
