using CodeBase.Infrastructure.Services;

/// <summary>Asks the player for a store review. When to ask is the service's own choice.</summary>
public interface IReviewService : IService;
