namespace Segno.Game;

/// <summary>A mark without a crown, which keeps the look of its place.</summary>
public sealed class SavePointsExtension : SavePosition
{
    protected override void Awake()
    {
        currentSavePostion = SavePointsType.SavePointsNotCorwn;
        isUseAutoSaveColorAndFogDis = isUseSelfColorSet = isUseSelfFogDist = true;
    }
}
