using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Roadworks that close the lane where a trial run of this event level ends.
internal sealed partial class RaceCourse
{
    // Ends the three trial runs: before the first crown (a checkpoint), before the ride, and before the second crown.
    private void EndTrials()
    {
        const float width = 4.4f;
        ColorSet[] looks = [.. paints.Phrases];
        foreach (var (i, (bar, fog)) in new[] { (12.85, (50f, 120f)), (20.7, (75f, 150f)), (28.85, (50f, 120f)) }.Index())
        {
            var (time, wall) = (course.Bar(bar), new SceneObject("Roadworks"));
            foreach (var side in new[] { -1, 1 })
            {
                wall.Solid("Cube", new(side * width / 2, 1.2f, 0), new(0.3f, 2.4f, 0.3f), paints.Steel);
                wall.Solid("Cube", new(side * width / 2, 2.6f, 0), new(0.5f, 0.5f, 0.5f), paints.Lamp);
            }

            wall.Solid("Cube", new(0, 1.6f, 0), new(width, 0.9f, 0.12f), paints.Chalk);
            for (var stripe = -2; stripe <= 2; stripe++) wall.Solid("Cube", new(stripe * 0.84f, 1.6f, 0), new(0.4f, 0.92f, 0.16f), paints.StartLamp);
            course.AddTrialPoint(time, i + 1, looks[course.PhraseAt(time) - 1], fog, wall);
        }

        new SceneObject("Trials", course.Root).Add<LevelSavePostionSet>();
    }
}
