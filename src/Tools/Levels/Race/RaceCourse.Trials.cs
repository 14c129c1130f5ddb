using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Roadworks that close the lane where a trial run of this event level ends.
internal sealed partial class RaceCourse
{
    // Ends the three trial runs, before phrases 3, 4 and 5.
    private void EndTrials()
    {
        const float width = 4.4f;
        var scenes = Scenes;
        foreach (var (i, bar) in new[] { 12.85, 20.7, 28.85 }.Index())
        {
            var wall = new SceneObject("Roadworks");
            foreach (var side in Pages.Sides)
            {
                wall.Solid("Cube", new(side * width / 2, 1.2f, 0), new(0.3f, 2.4f, 0.3f), paints.Black);
                wall.Solid("Cube", new(side * width / 2, 2.6f, 0), new(0.5f, 0.5f, 0.5f), paints.Black);
            }

            wall.Solid("Cube", new(0, 1.6f, 0), new(width, 0.9f, 0.12f), paints.White);
            for (var stripe = -2; stripe <= 2; stripe++) wall.Solid("Cube", new(stripe * 0.84f, 1.6f, 0), new(0.4f, 0.92f, 0.16f), paints.Black);
            course.AddTrialPoint(course.Bar(bar), i + 1, scenes.Last(scene => scene.Bar <= bar).Look, RaceLevel.Haze, wall);
        }

        new SceneObject("Trials", course.Root).Add<LevelSavePostionSet>();
    }
}
