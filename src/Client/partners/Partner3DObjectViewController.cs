namespace Brinecast.Client;

public partial class Partner3DObjectViewController
{
    // Asks whoever shows the partner to let her do something, by its number in eNpcAniValue.
    public readonly record struct ChangeAnimationMessage(int AniValue);
}
