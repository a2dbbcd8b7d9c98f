/*
 * Names each part and gives its ePartsType as a number.
 */
namespace Brinecast.Contract;

public class tb_Parts : BaseTable<tb_Parts>
{
    public string Name;
    public int Type; // an ePartsType
}
