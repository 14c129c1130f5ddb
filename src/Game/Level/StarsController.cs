/*
 * Keeps the number of a level's current crown, which other code can read but only this class can
 * set.
 */
namespace Segno.Game;

/// <summary>Joins the crowns on the course to their level.</summary>
public sealed class StarsController : Component
{
    public int CurrentStarID { get; private set; }

    public void Init(LevelBase level) => throw new NotImplementedException();
    public void UsedStar(int index) => throw new NotImplementedException();
    public void ResetStars() => throw new NotImplementedException();
    public void SetAsLastReachedStar(Star? star) => throw new NotImplementedException();
}
