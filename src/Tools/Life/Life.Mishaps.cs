using Segno.Engine;

namespace Segno.Tools;

// Mishaps around him.
internal sealed partial class Life
{
    private const double Kills = 0.1;
    private const int LongestDying = 90;

    // A while before midnight, or a day too early.
    private DateTime ChooseEvening(DateTime evening) => !hasMishaps ? evening : random.Next(5) switch
    {
        0 => evening.Date.AddDays(1).AddMinutes(-habits.Minutes / 2),
        1 => evening.AddDays(-1),
        _ => evening,
    };

    // While the game pays, or shortly after.
    private void PerhapsDie()
    {
        if (!hasMishaps || !EventBook.Pays(State) || random.NextDouble() > Kills) return;
        for (var frames = random.Next(LongestDying); frames > 0; frames--) Step();
        book.Note("loses power");
        // Only what was written by now remains.
        var written = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(static file => file, File.ReadAllBytes);
        var (now, played) = (start.AddSeconds(Clock.RealTime), Evening);
        host!.Close();
        foreach (var (file, content) in written) File.WriteAllBytes(file, content);
        Begin(now, played, wasKilled: true);
    }
}
