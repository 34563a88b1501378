namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Building;
using Tarnwick.Engine.Physics;

public sealed class Demolition
{
    private static readonly Vector3 Site = new(0f, 0f, -30f);

    [Scenario("building-pieces")]
    public void EveryPieceStandsBreaksLeavesNoDebrisAndCanBeRestored()
    {
        using var game = PlayedGame.StartIn();
        int bodiesBefore = Scene.FindAll<Body>().Count;
        static Vector3 Spot(int i) => new(i % 5 * 4.5f - 9f, 0f, 5f - i / 5 * 6f);
        List<BuildingPart> pieces = [.. Blocks.All.Concat(Fixtures.All).Select((piece, i) => Place(game, piece, Spot(i)))];
        game.Watch(Site + new Vector3(-3f, 9f, -17f), Site + Vector3.Up * 2f);
        game.Picture("standing");

        pieces.ForEach(piece => piece.Demolish(withExplode: true));
        game.Run(0.35f);
        game.Picture("bursting");
        game.Run(13f);
        Assert.Equal(bodiesBefore, Scene.FindAll<Body>().Count);

        pieces.ForEach(piece => piece.Restore());
        Assert.All(pieces, piece => Assert.True(!piece.IsDemolished && piece.GetInChildren<Collider>() is not null));
    }

    [Scenario("building-collapse")]
    public void WhatStoodOnADemolishedWallFallsAndWhatStandsOnTheGroundStays()
    {
        using var game = PlayedGame.StartIn();
        BuildingPart[] tower = [.. Enumerable.Range(0, 3).Select(storey => Place(game, Blocks.BrickWall, Vector3.Up * 3f * storey))];
        BuildingPart beside = Place(game, Blocks.DoorWall, Vector3.Right * 3f);
        BuildingPart balcony = Place(game, Blocks.WoodFloor, new Vector3(0f, 3f, -1.5f));
        game.Watch(Site + new Vector3(-7f, 5f, -13f), Site + Vector3.Up * 2f);
        game.Picture("before");

        tower[0].Demolish(withExplode: true);
        Assert.Equal((true, true, true, false), (tower[1].IsDynamic, tower[2].IsDynamic, balcony.IsDynamic, beside.IsDynamic));
        game.Run(1f);
        game.Picture("falling");
        game.RunUntil(() => tower[1].IsDemolished && tower[2].IsDemolished);

        tower[2].Restore();
        game.Run(0.5f);
        Assert.Equal(Site + Vector3.Up * 6f, tower[2].Transform.Position);
    }

    private static BuildingPart Place(PlayedGame game, BuildEntity piece, Vector3 offset) => (BuildingPart)game.Spawn(piece, Site + offset);
}
