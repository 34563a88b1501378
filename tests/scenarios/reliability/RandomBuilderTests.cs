/*
 * Runs 40 random building steps from the shared seed and expects RandomBuilder to report nothing.
 */
namespace Tarnwick.Scenarios.Reliability;

public sealed class RandomBuilderTests
{
    [Fact]
    public void WhatARandomPlayerLeavesCanBeFoundAgain() => Assert.Empty(RandomBuilder.Play(Seed.Shared, steps: 40));
}
