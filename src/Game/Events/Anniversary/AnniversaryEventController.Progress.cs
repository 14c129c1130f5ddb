using System.Globalization;

namespace Segno.Game;

// Stores the player's progress: the open stages, the completed songs and the taken presents.
public sealed partial class AnniversaryEventController
{
    private const string OpenKey = "Anniversary_3rd_Stage_Open";
    private const string ProgressKey = "Anniversary_3rd_Play_Level";
    private const string ReceivedKey = "Anniversary_3rd_Stage_Reward";

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public bool IsStageOpen(int stage) => IsStage(stage) && (Store.GetBits(OpenKey) & Bit(stage)) != 0;

    public void SetStageOpen(int stage, bool open)
    {
        if (!IsStage(stage) || IsStageOpen(stage) == open) return;
        Store.SetInt(OpenKey, Store.GetBits(OpenKey) ^ Bit(stage));
    }

    /// <summary>Returns how many songs of a stage are completed. They are played in order; 4 means that the stage is complete.</summary>
    public int GetStageProgress(int stage) => IsStage(stage) ? Store.GetInt(ProgressKey, 0) / Place(stage) % 10 : 0;

    public void SetStageProgress(int stage, int value)
    {
        if (IsStage(stage)) Store.SetInt(ProgressKey, Store.GetInt(ProgressKey, 0) + (Math.Min(value, Tasks) - GetStageProgress(stage)) * Place(stage));
    }

    public int CountCompletedStages() => Enumerable.Range(1, Stages).Count(stage => GetStageProgress(stage) == Tasks);

    public bool IsItemReceived(int id) => ReceivedItems().Contains(id);

    public void MarkItemReceived(int id)
    {
        var received = Store.GetString(ReceivedKey, "");
        Store.SetString(ReceivedKey, received.Length == 0 ? $"{id}" : $"{received}-{id}");
    }

    /// <summary>Returns whether the player has taken all presents of all stages, including the pieces of the picture.</summary>
    public bool AllRewardsReceived()
    {
        var received = ReceivedItems().ToHashSet();
        return Enumerable.Range(1, Stages).All(stage => new[] { 11, 12, 21, 22, 31, 32, 41, 42, Fragment }.All(key => received.Contains(stage * 100 + key)));
    }

    private static bool IsStage(int stage) => stage is >= 1 and <= Stages;

    private static int Bit(int stage) => 1 << (stage - 1);

    // Returns the factor of a stage's digit in the stored number. The number has one decimal digit for each stage, and the last digit belongs to the
    // first stage.
    private static int Place(int stage) => (int)Math.Pow(10, stage - 1);

    private static IEnumerable<int> ReceivedItems() =>
        Store.GetString(ReceivedKey, "").Split('-').Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var id) ? id : 0);
}
