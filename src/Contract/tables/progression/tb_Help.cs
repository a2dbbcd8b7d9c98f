/*
 * Help topics by name; PostProcess hands HelpDetailCount and 100 to CheckCount.
 */
namespace Brinecast.Contract;

public class tb_Help : BaseTable<tb_Help>
{
    public string Name;
    public int HelpDetailCount;

    public override void PostProcess(string[] cells) => CheckCount(nameof(HelpDetailCount), HelpDetailCount, 100);
}
