/*
 * Compares a selection of enum names with the numbers they must keep. A row gives a type, the
 * least count of its names and pairs such as "Piano 7", which the test splits and looks up.
 */
namespace Segno.Game.Tests;

/// <summary>Tests names and numbers that saved games and content contain. A corrected spelling or a new order would lose stored progress.</summary>
public class StoredNamesTests
{
    /// <summary>
    /// The names are spelt as they are stored, so "Haloween" and "Lightining" must stay. When a
    /// name is added, the existing ones have to keep their numbers.
    /// </summary>
    [Theory]
    [InlineData(typeof(LevelInAppName), 64, "Intro 0, ComingSoon 6, Piano 7, Beginning 21, Haloween 22, Spring 31, "
        + "Comegetit 48, Heaven_color 49, PlayerGudie 54, Samurai 62, LENGTH 63")]
    [InlineData(typeof(LineCustomizationNames), 32, "Line 0, Headphones 3, Particle2 8, Particle3 9, Mascot 12, Lightining 15, Witch 29, Snake 32, Mage 39")]
    [InlineData(typeof(GameState), 94, "LAUNCH 0, MENU 3, RESURRECTION_POINT 41, DROP_WETER 43, RESURREPOINTEND_PANEL 51, "
        + "TOWER_PANEL 80, TaskGetReward 92, MusicialActPanel 97, NONE 101")]
    [InlineData(typeof(MedalType), 11, "NONE 0, SeasonMedal 1, ConstellaMedal 5, SkinClown 10")]
    [InlineData(typeof(HatType), 6, "None 0, SantaHat 1, Wizardhat 5")]
    [InlineData(typeof(PopupWindowType), 10, "None 0, ActivityPage 2, LuckBox 3, ChestCollectAni 9, Other 12")]
    [InlineData(typeof(WatchVideoRewardType), 43, "RECHARGE_ENERGY 0, RESCUE 5, HEARTS 6, RECHARGE_RESURREPOINT 41, LENGTH 42")]
    [InlineData(typeof(ItemName), 16, "Unknown 0, Coin 1, Heart 2, Cube 3, SPECube 11, SPEAd 15")]
    [InlineData(typeof(LuckyBoxController.Reward), 11, "NONE 0, HEART_CUBES 3, COINS 4, InfiniteHeart 10")]
    [InlineData(typeof(EventsDataNames.CurrencyFields.ProduceSources), 15, "None 0, CurrencyStore 3, LevelAchievemntRewards 6, TaskSystem 14")]
    public void KeepTheirPlaces(Type type, int least, string members)
    {
        // A lower limit, not an exact count, so that enums can grow. It also notices the loss of a
        // name that is not among the pairs.
        Assert.True(Enum.GetValues(type).Length >= least, $"{type.Name} has lost a name that saved games may hold.");
        Assert.All(members.Split(", "), member =>
        {
            var parts = member.Split(' ');
            // Enum.Parse throws if the name is gone, so a new spelling fails here just as a moved
            // number does. "Piano 7" passes only if Piano exists and has the value 7.
            Assert.Equal(int.Parse(parts[1]), Convert.ToInt32(Enum.Parse(type, parts[0])));
        });
    }
}
