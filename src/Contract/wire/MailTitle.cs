namespace Brinecast.Contract;

/// <summary>What a mail says, as the number of its text: 1 is MailBox_RewardInfo_1 in texts/en/social/MailBox.txt.</summary>
public static class MailTitle
{
    public const int Welcome = 1, DailyPackage = 2, Cup = 3, Season = 4, Attendance = 5, LeftBehind = 6, Apology = 7, FishBook = 8, CupWon = 9;
}
