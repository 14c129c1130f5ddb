namespace Segno.Game;

/// <summary>Connects the crowns on the course to their level.</summary>
[ForLevels]
public sealed class StarsController : Component
{
    private LevelBase? level;
    private List<Star> stars = [];

    /// <summary>The number of semitones by which the finish sound is transposed, so that it fits the song.</summary>
    [Authored] public int FinishTone;

    /// <summary>The index of the crown that was collected last; -1 after a reset.</summary>
    public int CurrentStarID { get; private set; }

    /// <summary>Connects the crowns to a level. Further calls are ignored.</summary>
    public void Init(LevelBase level)
    {
        if (this.level != null) return;
        this.level = level;
        stars = SceneObject.FindAll<Star>();
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Init(i, level);
            Listen(stars[i].OnStarCollected, StarCollected);
        }
    }

    public void UsedStar(int index)
    {
        if (index >= 0 && index < stars.Count) stars[index].StarUsed();
    }

    public void ResetStars()
    {
        CurrentStarID = -1;
        foreach (var star in stars) star.ResetStar();
    }

    public void SetAsLastReachedStar(Star? star)
    {
        if (star == null) return;
        CurrentStarID = star.ID;
        for (var i = 0; i < stars.Count; i++)
        {
            if (i <= star.ID) stars[i].ForceCollect();
            else stars[i].ResetStar();
        }
    }

    private void StarCollected(Star star)
    {
        CurrentStarID = star.ID;
        level!.StarReached(star.ID);
        RunEffects.Instance?.Flash(star.crownMesh.Transform.Position, Style.Crown);
        GuiSoundManager.Instance?.PlaySound(star.ID == 0 ? GuiSoundType.CrownCollected1 : GuiSoundType.CrownCollected2, SoundCenter.Pitch(star.Tone));
    }
}
