/*
 * Plays one short course to its end and checks that the 65 coins its missions earn reach the
 * wallet at the next start, and only once.
 */
namespace Segno.Game.Tests;

public class MissionTests : RunTest
{
    [Fact]
    public void MissionsThatNoScreenHasPaidArePaidWithTheNextStart()
    {
        var wallet = CoinsController.Instance;
        Show(new TestCourse(6, 1.5f, 2.5f, 4).AddDiamond(1).AddDiamond(2).AddDiamond(3).AddCrown(3.5f));
        Play();
        Await(GameState.GAME_OVER, 30);
        Assert.Equal((65, 0), (wallet.EndNeedAddCurrentRewardValue(), wallet.Coins));
        // Reading the value also hands it over, so a second call returns 0.
        Assert.Equal((0, 0), (wallet.EndNeedAddCurrentRewardValue(), wallet.Coins));
        for (var start = 0; start < 2; start++)
        {
            Restart();
            CoinsController.Instance.OnStartCall();
            Host.Step(3);
            Assert.Equal(65, CoinsController.Instance.Coins);
        }
    }
}
