using System.Globalization;
using System.Text;

namespace Segno.Tools;

/// <summary>Writes tracks of notes as the plain text that the game reads.</summary>
/// <param name="tracks">Number of tracks, including that of <see cref="AddMarks"/>.</param>
/// <param name="end">Length of each track in ticks.</param>
internal sealed class TrackText(int tracks, int ticksPerBeat, int end)
{
    private readonly StringBuilder text = new(string.Create(CultureInfo.InvariantCulture, $"MFile 1 {tracks} {ticksPerBeat}\n"));

    /// <summary>Adds an unnamed track with settings for the whole song, such as its tempo.</summary>
    public void AddMarks(params ReadOnlySpan<string> marks)
    {
        Line($"MTrk");
        foreach (var mark in marks) Line($"{mark}");
        EndTrack();
    }

    public void AddTrack(string name, int channel, IEnumerable<Note> notes)
    {
        Line($"MTrk");
        Line($"0 Meta TrkName \"{name}\"");
        var events = notes.SelectMany(note => new[]
        {
            (Tick: note.Start, IsOn: true, note.Pitch, note.Velocity),
            (Tick: note.End, IsOn: false, note.Pitch, Velocity: 0),
        });
        foreach (var (tick, isOn, pitch, velocity) in events.OrderBy(e => e.Tick).ThenBy(e => e.IsOn))
            Line($"{tick} {(isOn ? "On" : "Off")} ch={channel} n={pitch} v={velocity}");
        EndTrack();
    }

    public override string ToString() => text.ToString();

    private void EndTrack()
    {
        Line($"{end} Meta TrkEnd");
        Line($"TrkEnd");
    }

    private void Line(FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture)).Append('\n');
}
