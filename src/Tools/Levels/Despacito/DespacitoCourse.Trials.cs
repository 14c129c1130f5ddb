using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The loudspeaker boxes that stand on the path where a trial run of this event level ends.
internal sealed partial class DespacitoCourse
{
    // Ends the three trial runs.
    private void EndTrials()
    {
        const float size = 3.4f, depth = 1.2f;
        var scenes = Scenes;
        foreach (var (i, bar) in new[] { 7, 14, 16 }.Index())
        {
            var wall = new SceneObject("Loudspeaker");
            wall.Solid("Cube", new(0, size / 2, 0), new(size, size, depth), paints.Cream);
            foreach (var (ring, (share, paint)) in new[] { (0.84f, paints.Ink), (0.7f, paints.Coral), (0.56f, paints.DeepGreen), (0.24f, paints.Ink) }.Index())
                wall.Solid("Cylinder 40", new(0, size / 2, 0), new(share * size, depth + 0.1f * (ring + 1), share * size), paint, new(-90, 0, 0));
            course.AddTrialPoint(course.Bar(bar), i + 1, scenes.Last(scene => scene.Bar <= bar).Look, DespacitoLevel.Haze, wall);
        }

        new SceneObject("Trials", course.Root).Add<LevelSavePostionSet>();
    }
}
