/*
 * Keeps a text equal to the note balance by listening to `NotesChanged`.
 */
namespace Segno.Game;

/// <summary>Shows how many notes the player has.</summary>
public sealed class MusicialNote : Component
{
    [Authored] public Text musicNoteText = null!;

    internal static void AddTo(SceneObject row) => row.Add<MusicialNote>().musicNoteText = row.AddAmount(Icon.Music);

    protected override void OnEnable()
    {
        Listen(MusicNoteActivityManager.NotesChanged, OnNotesChanged);
        // The signal tells only of changes, so the balance at the time of enabling must be read
        // here.
        OnNotesChanged();
    }

    private void OnNotesChanged() => musicNoteText.Content = $"{MusicNoteActivityManager.Instance.GetNotes()}";
}
