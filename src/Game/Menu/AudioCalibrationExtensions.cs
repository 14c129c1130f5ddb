namespace Segno.Game;

/// <summary>The way back from the page of the sound delay.</summary>
public static class AudioCalibrationExtensions
{
    extension(AudioCalibration calibration)
    {
        /// <summary>
        /// Leaves the settings. If they were opened in the menu, presses the button of the focused level. If they were opened after a run, presses the
        /// repeat button. Otherwise opens the pause screen, or the screen before a run.
        /// </summary>
        public void PlayFromSyncPanel()
        {
            switch (calibration.OpenedFrom)
            {
                case GameState.MENU or GameState.SCORE_PANEL:
                    MainPanel.Instance?.CurrentLevelButton.OrNull()?.Clicked();
                    break;
                case GameState.GAME_OVER:
                    RepeatBtnController.Instance?.RepeatButton.OrNull()?.Click();
                    break;
                default:
                    GameController.Instance.ChangeState(calibration.OpenedFrom);
                    break;
            }
        }
    }
}
