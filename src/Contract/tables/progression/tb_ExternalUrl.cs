/*
 * Holds a link in two forms, one for Android and one for iOS.
 */
namespace Brinecast.Contract;

public class tb_ExternalUrl : BaseTable<tb_ExternalUrl>
{
    public string Info, Android, Ios;
}
