using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The end of the autumn: a gust goes through the leaves on the stag's antlers, and then he lets them go.</summary>
internal static class LeafFall
{
    // The time in seconds that the gust needs for each unit of distance.
    private const float Slowness = 0.07f;

    /// <summary>Lets a gust turn the leaves from left to right at `gust`, and blow them off from `goes` on, until the antlers are bare after `seconds`.</summary>
    /// <param name="left">The world x position at which the gust begins. It lies to the left of the antlers when the level starts.</param>
    public static void LetsLeavesGo(this GreatStag stag, double gust, double goes, float seconds, float left)
    {
        foreach (var (i, leaf) in stag.Leaves.Index())
        {
            leaf.Ticks(gust, 0.5f, 2, new(0, 180, 0), Ease.InOutSine);
            // The leaves fly off to the left and towards the player.
            var way = new Vector3(12 + 22 * Any(i, 121), 16 * Any(i, 122) - 6, 14 + 30 * Any(i, 123));
            leaf.Leaves(goes + seconds * Any(i, 120), way, 1.6f + 0.8f * Any(i, 124), Ease.InSine);
        }

        foreach (var antler in stag.Antlers) antler.Add<WindyTreeV2>(wind => (wind.LeafDelayPerX, wind.WindStartX) = (Slowness, left));
    }
}
