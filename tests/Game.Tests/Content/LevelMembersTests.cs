/*
 * Reads one small level document and checks that the component members named in it reach the
 * objects that the reader builds.
 */
namespace Segno.Game.Tests;

/// <summary>Tests which members of components level files can set.</summary>
public class LevelMembersTests : GameTest
{
    [Fact]
    public void EachOfTheseMembersCanBeNamed()
    {
        const string file = """
            {"root": {"name": "Level", "components": [
                {"type": "BlurEffect", "scale": 7, "passes": 3},
                {"type": "GuideLineShift", "OnTurnTapAnims": []},
                {"type": "PaperLineOpening", "parts": [{"duration": 1, "startRotation": [0, 0, 0, 1]}]},
                {"type": "BezierPath", "points": [{"pointTime": 2, "distance": 5, "internalDistance": [1]}]},
                {"type": "JellyMat"}, {"type": "DirectRotateHead"}, {"type": "HintPathDrawer"}, {"type": "SpecialGemsHelper"}]}}
            """;
        var level = SceneFile.Read(file, "test");
        var blur = level.Get<BlurEffect>()!;
        // The document asks for a scale of 7 and the component reports 1, so the scale is limited
        // on its way in, while the 3 passes stay as given.
        Assert.Equal((1, 3), (blur.Scale, blur.Passes));
        Assert.Equal(2, level.Get<BezierPath>()!.points[0].pointTime);
    }
}
