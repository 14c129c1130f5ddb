/*
 * Checks the shapes whose names hold outlines as corners `x,z`: plates with two sides and a rim,
 * sheets with only an upper side, and several sheets in one mesh. `Mesh.Shape` reads the name and
 * builds the mesh, which the tests compare by area, vertices and triangles. Names without a usable
 * outline must be refused with an `ArgumentException`.
 */
namespace Segno.Engine.Tests;

/// <summary>Tests flat meshes. The name of such a mesh contains its outline.</summary>
public class PlateTests
{
    /// <summary>
    /// The first two outlines run in opposite directions and must give the same result. The others
    /// have a notch: 4 * 3 - 2 * 2 = 8 for the U, and 8 - 2 = 6 for the arrowhead.
    /// </summary>
    [Theory]
    [InlineData("0,0 2,0 2,1 0,1", 2)]
    [InlineData("0,1 2,1 2,0 0,0", 2)]
    [InlineData("0,0 4,0 4,3 3,3 3,1 1,1 1,3 0,3", 8)]
    [InlineData("0,0 2,1 4,0 2,4", 6)]
    public void ThePiecesFillTheOutlineOnBothSides(string corners, float area)
    {
        var mesh = Mesh.Shape("Plate " + corners);
        var (top, bottom) = (0f, 0f);
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Triangles[i]], mesh.Vertices[mesh.Triangles[i + 1]], mesh.Vertices[mesh.Triangles[i + 2]]);
            // Y of half the cross product is the area seen from above, positive if the triangle
            // faces up and negative if it faces down.
            var up = Vector3.Cross(b - a, c - a).Y / 2;
            if (a.Y > 0 && b.Y > 0 && c.Y > 0) top += up;
            else if (a.Y < 0 && b.Y < 0 && c.Y < 0) bottom += up;
            else Assert.Equal(0, up, 1e-5f);
        }

        // A piece that faced the wrong way or filled the notch would change these sums.
        Assert.Equal((area, -area), (top, bottom));
    }

    [Fact]
    public void ASheetIsTheUpperSideOfAPlate()
    {
        const string corners = "0,0 4,0 4,3 3,3 3,1 1,1 1,3 0,3";
        var (plate, sheet) = (Mesh.Shape("Plate " + corners), Mesh.Shape("Sheet " + corners));
        // The plate's first 8 vertices are its upper corners. They differ from the sheet's only in
        // height, and their triangles come first too.
        Assert.Equal(plate.Vertices.Take(8).Select(static corner => corner with { Y = 0 }), sheet.Vertices);
        Assert.Equal(plate.Triangles.Take(sheet.Triangles.Count), sheet.Triangles);
        Assert.All(sheet.Normals, static normal => Assert.Equal(Vector3.UnitY, normal));
    }

    [Fact]
    public void SeveralSheetsAreOneMesh()
    {
        var (one, other, both) = (Mesh.Shape("Sheet 0,0 2,0 1,1"), Mesh.Shape("Sheet 4,0 6,0 6,1 4,1"), Mesh.Shape("Sheets 0,0 2,0 1,1|4,0 6,0 6,1 4,1"));
        Assert.Equal(one.Vertices.Concat(other.Vertices), both.Vertices);
        // Compares only the number of indices, because those of the second sheet must be moved
        // past the vertices of the first.
        Assert.Equal(one.Triangles.Count + other.Triangles.Count, both.Triangles.Count);
    }

    /// <summary>
    /// The names fail for different reasons: no corners, too few, a coordinate that is no number,
    /// one bad outline among several, points on one line and an infinite coordinate.
    /// </summary>
    [Theory]
    [InlineData("Plate")]
    [InlineData("Plate 0,0 1,0")]
    [InlineData("Plate 0,0 1,0 x,1")]
    [InlineData("Sheets 0,0 1,0 1,1|0,0 1,0")]
    [InlineData("Hull 0,0 1,1")]
    [InlineData("Hull 0,0 1,1 0,0 2,2")]
    [InlineData("Hull 0,0 1,1 3,0 1,Infinity")]
    public void WhatIsNoOutlineIsNoShape(string name) => Assert.Throws<ArgumentException>(() => Mesh.Shape(name));
}
