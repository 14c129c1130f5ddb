namespace Segno.Game;

/// <summary>A checkpoint without a crown. It stores the colours and the fog that are shown when the line reaches it.</summary>
public sealed class SavePointsExtension : SavePosition
{
    protected override void Awake()
    {
        currentSavePostion = SavePointsType.SavePointsNotCorwn;
        isUseAutoSaveColorAndFogDis = isUseSelfColorSet = isUseSelfFogDist = true;
    }
}
