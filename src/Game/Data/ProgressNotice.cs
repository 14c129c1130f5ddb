namespace Segno.Game;

/// <summary>Tells the player that stored progress could not be read, or that progress cannot be saved.</summary>
public sealed class ProgressNotice : Singleton<ProgressNotice>
{
    // Seconds to wait before a notice, so that the player can see the screen first.
    private const float Delay = 1;

    private bool hasToldOfDamage;
    private bool hasToldOfWithheld;
    private bool hasToldOfSaving;

    public void Initialize() => GameController.Instance.StateChanged += OnGameStateChanged;

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (IsPlace(state)) DelayedCall.Start(Delay, Tell);
    }

    private void Tell()
    {
        if (!IsPlace(GameController.Instance.CurrentState)) return;
        if (Preferences.IsWithheld)
        {
            if (!hasToldOfWithheld) Tell("Progress withheld", ref hasToldOfWithheld);
        }
        else if (Preferences.IsDamaged && !hasToldOfDamage) Tell("Progress damaged", ref hasToldOfDamage);
        else if (!hasToldOfSaving && Preferences.IsUnsaved)
        {
            // Try once more first: another program may have locked the file only for a moment.
            Preferences.SaveAside();
            DelayedCall.Start(Delay, TellOfSaving);
        }
    }

    private void TellOfSaving()
    {
        if (!hasToldOfSaving && Preferences.IsUnsaved && IsPlace(GameController.Instance.CurrentState)) Tell("Progress unsaved", ref hasToldOfSaving);
    }

    // Whether the notice can be shown. The tutorial allows the notice only if stored progress was withheld, because a returning player must learn why
    // the tutorial starts again.
    private static bool IsPlace(GameState state) => state == GameState.MENU || state == GameState.TUTORIAL && Preferences.IsWithheld;

    private static void Tell(string key, ref bool hasTold)
    {
        hasTold = true;
        MessageBox.Instance.Show(Translator.GetValidatedString(key), null);
    }
}
