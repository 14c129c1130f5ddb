using Segno.Engine;

namespace Segno.Tools;

// Accidents during a simulated player's time, such as a loss of power or a wrong date.
internal sealed partial class Life
{
    private const double Kills = 0.1;
    private const int MaxDying = 90;

    // Sometimes returns a time shortly before midnight, or a day too early.
    private DateTime ChooseEvening(DateTime evening) => !hasMishaps ? evening : random.Next(5) switch
    {
        0 => evening.Date.AddDays(1).AddMinutes(-habits.Minutes / 2),
        1 => evening.AddDays(-1),
        _ => evening,
    };

    // Kills the game now and then on a screen that can pay rewards, or shortly after.
    private void PerhapsDie()
    {
        if (!hasMishaps || !EventBook.Pays(State) || random.NextDouble() > Kills) return;
        for (var frames = random.Next(MaxDying); frames > 0; frames--) Step();
        book.Note("loses power");
        // Only the files that are already written survive the kill.
        var written = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(static file => file, File.ReadAllBytes);
        var (now, played) = (start.AddSeconds(Clock.RealTime), Evening);
        host!.Close();
        foreach (var (file, content) in written) File.WriteAllBytes(file, content);
        Begin(now, played, wasKilled: true);
    }
}
