using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The burning pearl at the finish, the light that follows the line, and large lotus flowers.
internal sealed partial class ChinaCourse
{
    private const float PearlAhead = 13, PearlHeight = 4.4f;

    private double PearlRises => course.Song.End - 6.4;
    private Vector3 PearlPlace => course.On(course.Song.End).Place + new Vector3(0, PearlHeight, PearlAhead);

    private void LightThePearl()
    {
        var end = course.Song.End;
        var rises = PearlRises;
        var pearl = new SceneObject("Pearl", course.Root);
        pearl.Transform.LocalPosition = PearlPlace;
        // The pearl grows slightly when the line reaches the finish.
        var comes = pearl.Part("Flares", default).Swells(end, 0.7f, 1, new(1.12f), Ease.OutBack)
            .Part("Rises", default).Rises(rises, new(0, -24, 0), 1.6f, Ease.OutCubic);
        comes.Take(Pearl.Build(rises, beat, paints));
        comes.Glow(new(0, 0.1f - PearlHeight - Depth, -9), 34, paints.Glow, ChinaPaints.Warm, tilt: 90);
        // Keeps other scenery away from the pearl and the great dragon.
        foreach (var (nearer, radius) in new[] { (-12, 26), (16, 15) }) course.KeepFree(PearlPlace with { Y = -Depth } - new Vector3(0, 0, nearer), radius, end);
        // A wide plate in the colour of the water hides the path behind the pearl.
        pearl.Solid("Cube", new(0, 0.1f - PearlHeight, 75), new(9, 0.2f, 134), paints.Ground);
    }

    // A soft light on the water follows the line and pulses with the music.
    private void FollowWithLight()
    {
        var light = new SceneObject("Light of the way", course.Root);
        light.Transform.LocalPosition = new(0, 0.1f - Depth, 0);
        light.Add<LineCompanion>(static goes =>
        {
            goes.LerpSpeed = new(3, 60, 60);
            goes.offset = new(0, 0, 9);
            goes.KeepsHeight = true;
        });
        light.Part("Beats", default).Beats(0, 2 * beat, (int)(course.Song.End / beat / 2), new(1.12f, 1, 1.12f)).Glow(default, 28, paints.Shine, tilt: 90);
    }

    // Large lotus flowers open on the water.
    private void FloatFireFlowers(double from, double to, double every)
    {
        foreach (var (i, time) in course.Beats(from, to, every).Index())
            foreach (var size in new[] { 4.6f, 3.6f, 2.8f })
            {
                if (course.FindRoom(time, i % 2 == 1, size, 0.4f * size, 1.4f, 18) is not { } spot) continue;
                course.Put(GreatLotus.Build(time - 1.8, beat, size, i % 3 == 0 ? paints.Petals : paints.Red, paints.Paper, paints), spot.Straight);
                // A boat right behind the flower would seem to stand in the flower.
                course.KeepFree(spot.Place + new Vector3(0, 0, 1.6f * size), 1.3f * size, time);
                break;
            }
    }
}
