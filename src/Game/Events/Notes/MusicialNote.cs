namespace Segno.Game;

/// <summary>Shows how many notes the player has.</summary>
public sealed class MusicialNote : Component
{
    [Authored] public Text musicNoteText = null!;

    protected override void OnEnable()
    {
        Listen(MusicNoteActivityManager.NotesChanged, OnNotesChanged);
        OnNotesChanged();
    }

    private void OnNotesChanged() => musicNoteText.Content = $"{MusicNoteActivityManager.Instance.GetNotes()}";
}

internal static class MusicialNoteKit
{
    public static void AddNoteCounter(this SceneObject row) => row.Add<MusicialNote>().musicNoteText = row.AddAmount(Icon.Music);
}
