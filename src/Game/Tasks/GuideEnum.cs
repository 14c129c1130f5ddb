namespace Segno.Game;

/// <summary>The steps of the guide through the first level and through the medals.</summary>
public enum GuideEnum
{
    Guide_None = 0,
    Guide_Line_Show = 1,
    Guide_Line_ClickEffect = 2,
    Guide_StartBtn = 3,
    Guide_PlayDes = 4,
    Guide_Hand_Start = 5,
    Guide_Shield_Click = 6,
    Guide_CantClick = 7,
    Guide_Pause = 8,
    Guide_NotifyGuideFinish = 9,
    Guide_Finish = 10,
    Guide_NextLevel = 11,
    Guide_All_Finish = 12,
    Levle_Medal_Show = 13,
    Levle_MedalTask_Show = 14,
}
