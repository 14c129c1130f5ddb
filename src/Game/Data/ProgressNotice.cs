namespace Segno.Game;

/// <summary>Tells the player, once each, when progress could not be read or cannot be saved.</summary>
public sealed class ProgressNotice : Singleton<ProgressNotice>
{
    // The menu has shown itself, and what it stores is on its way to the disk.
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
            // Another program may have held the file only for a moment.
            Preferences.SaveAside();
            DelayedCall.Start(Delay, TellOfSaving);
        }
    }

    private void TellOfSaving()
    {
        if (!hasToldOfSaving && Preferences.IsUnsaved && IsPlace(GameController.Instance.CurrentState)) Tell("Progress unsaved", ref hasToldOfSaving);
    }

    // A player who has played before and finds himself in the tutorial is to know why.
    private static bool IsPlace(GameState state) => state == GameState.MENU || state == GameState.TUTORIAL && Preferences.IsWithheld;

    private static void Tell(string key, ref bool hasTold)
    {
        hasTold = true;
        MessageBox.Instance.Show(Translator.GetValidatedString(key), null);
    }
}
