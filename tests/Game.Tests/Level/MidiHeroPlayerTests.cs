using System.Text;

namespace Segno.Game.Tests;

public class MidiHeroPlayerTests : RunTest
{
    [Fact]
    public void TheLineTurnsAtEachNoteThatComesLateEnough()
    {
        // At 60 beats per minute, a tick lasts 1/16 s. The second note comes one tick after the first, which is too early for another turn.
        const string Notes = "MFile 1 1 16\n0 Meta TrkName \"a\"\n16 On ch=1 n=60 v=90\n17 On ch=1 n=60 v=90\n32 On ch=1 n=60 v=90\n60 Meta TrkEnd\nTrkEnd\n";
        Show(new TestCourse(9, 1.5f));
        Player.IsEnabled = false;
        World.Add(new("Notes")).Add<MidiHeroPlayer>(static player => (player.Tempo, player.MidiFile) = (60, new("a", Encoding.UTF8.GetBytes(Notes))));
        Host.Step();
        Play();
        var start = Clock.Time;
        var turns = new List<double>();
        for (var last = Line.direction; Clock.Time < start + 2.5; Host.Step())
        {
            if (Line.direction == last) continue;
            last = Line.direction;
            turns.Add(Clock.Time - start);
        }

        Assert.Equal(2, turns.Count);
        Assert.Equal(1, turns[0], 0.1);
        Assert.Equal(2, turns[1], 0.1);

        // The notes repeat for two more passes, but without a run they do not turn the line.
        Level.ExitLevel();
        var way = Line.direction;
        for (var end = Clock.Time + 4; Clock.Time < end; Host.Step()) Assert.Equal(way, Line.direction);
    }
}
