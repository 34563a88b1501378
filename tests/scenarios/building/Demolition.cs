/*
 * Demolishes and restores building pieces and checks what their neighbours do. Place spawns pieces
 * at offsets from one shared site, and the tests then call Demolish and Restore directly.
 * IsDynamic tells whether a piece has lost its support, and is read right after a demolition as
 * well as after some time. The cases grow from single pieces over a small tower to a house of
 * several storeys.
 */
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
        // Counted before anything is placed. Since the later count must match, neither debris nor
        // the bodies of demolished pieces may remain.
        int bodiesBefore = Scene.FindAll<Body>().Count;
        // Lays the pieces out in rows of five. The division is between integers, so piece 7 gets
        // column 2 and row 1, which gives X = 0 and Z = -1.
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
        // No frame runs between the demolition and this check, so the loss of support has to
        // spread through the tower within the call to Demolish.
        Assert.Equal((true, true, true, false), (tower[1].IsDynamic, tower[2].IsDynamic, balcony.IsDynamic, beside.IsDynamic));
        game.Run(1f);
        game.Picture("falling");
        game.RunUntil(() => tower[1].IsDemolished && tower[2].IsDemolished);

        tower[2].Restore();
        game.Run(0.5f);
        // The wall below is still down, yet the restored one must be back at its old height of 6
        // and stay there for half a second.
        Assert.Equal(Site + Vector3.Up * 6f, tower[2].Transform.Position);
    }

    [Fact]
    public void AHouseStandsWithoutOneOfItsWallsAndComesDownWithoutAnyOfThem()
    {
        const int Storeys = 3;
        using var game = PlayedGame.StartIn();
        Vector3[] corners = [new(-1.5f, 0f, -1.5f), new(1.5f, 0f, -1.5f), new(-1.5f, 0f, 1.5f), new(1.5f, 0f, 1.5f)];

        // The last of them twice, as by two clicks without a move.
        BuildingPart[] FloorsAt(float height) =>
            [.. corners.Append(corners[^1]).Select(corner => Place(game, Blocks.WoodFloor, corner + Vector3.Up * height))];
        // Two walls for each of four sides, eight in all. The offset is turned with the wall, so
        // each side lies 3 units from the middle of the house.
        BuildingPart[] WallsAt(float height) =>
        [
            .. from yaw in (float[])[0f, 90f, 180f, 270f]
               from along in (float[])[-1.5f, 1.5f]
               select game.Spawn<BuildingPart>(
                   Blocks.BrickWall, Site + Quaternion.FromAngles(0f, yaw, 0f) * new Vector3(along, height, 3f), yaw),
        ];
        BuildingPart[] ground = FloorsAt(0f), walls = WallsAt(0f);
        // The top storey gets floors but no walls and so serves as the roof. With five floors and
        // eight walls to a storey this makes 15 floors and 16 walls.
        BuildingPart[] above =
            [.. Enumerable.Range(1, Storeys).SelectMany(storey => FloorsAt(storey * 3f).Concat(storey < Storeys ? WallsAt(storey * 3f) : []))];

        walls[0].Demolish(withExplode: true);
        game.Run(1f);
        Assert.DoesNotContain([.. ground, .. walls[1..], .. above], piece => piece.IsDynamic);

        // The first wall is already down and is simply told again.
        Array.ForEach(walls, wall => wall.Demolish(withExplode: true));
        Assert.All(above, piece => Assert.True(piece.IsDynamic));
        Assert.DoesNotContain(ground, piece => piece.IsDynamic);
    }

    private static BuildingPart Place(PlayedGame game, BuildEntity piece, Vector3 offset) => (BuildingPart)game.Spawn(piece, Site + offset);
}
