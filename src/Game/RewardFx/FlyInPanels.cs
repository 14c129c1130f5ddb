/*
 * Each template method passes its icon and its own settings to Make, which builds a stretched root
 * with one icon and a flight component that uses this icon as its first item.
 */
namespace Segno.Game;

/// <summary>Creates the four panels on which rewards fly.</summary>
internal static class FlyInPanels
{
    private const float Size = 72;

    [Template("Panel/CoinsAnim")]
    private static SceneObject Coins() => Make<CoinsAnim>(Icon.Coin, static coins => (coins.minAnimCount, coins.playLoopedSound) = (5, true));

    [Template("Panel/CubesAnim")]
    private static SceneObject Cubes() => Make<CubesAnim>(Icon.Cube, static cubes => cubes.minAnimCount = 3);

    [Template("Panel/HeartAnim")]
    private static SceneObject Hearts() => Make<HeartAnim>(Icon.Heart, static hearts => hearts.minAnimCount = 3);

    /// <summary>
    /// Replaces the faster default growth that CrownAnim sets in its constructor. At a rate of 0.3,
    /// a crown grows by about 35 % in one second.
    /// </summary>
    [Template("Panel/CrownAnim")]
    private static SceneObject Crowns() => Make<CrownAnim>(Icon.Crown,
        static crowns => crowns.scaleSpeedParam = new() { startSpeed = 0.3f, endSpeed = 0.3f });

    // Creates a panel with flying items. Their speeds are chosen so that an item crosses an upright window in about one second.
    private static SceneObject Make<T>(Icon icon, Action<T> fill) where T : FlyIn, new()
    {
        var root = SceneObject.Rect(typeof(T).Name);
        root.RectTransform.Stretch();
        root.Add<T>(flight =>
        {
            flight.Item = root.AddIcon(icon, Size, Style.Of(icon)).SceneObject;
            flight.objectPoolCount = 40;
            // Without the random deviation, an item covers about 9.5 units in the first 0.9
            // seconds, at 10.5 units a second on average.
            flight.translateSpeedParam = new() { startSpeed = 5, endSpeed = 16, timeToReachEndSpeed = 0.9f };
            flight.directionSpeedParam = new() { startSpeed = 0.5f, endSpeed = 24, timeToReachEndSpeed = 1 };
            flight.rotationSpeedParam = new() { startSpeed = 0, endSpeed = 0 };
            flight.scaleRandomFrom = 0.75f;
            flight.scaleRandomTo = 1.15f;
            flight.minDistanceToDone = 0.2f;
            // Must come last, so that the settings of a panel replace the shared ones.
            fill(flight);
        });
        return root;
    }
}
