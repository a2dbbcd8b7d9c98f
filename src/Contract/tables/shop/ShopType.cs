/*
 * Sorts the goods of tb_Shop; values follow position, so inserting a member renumbers those after
 * it.
 */
namespace Brinecast.Contract;

public enum ShopType { None, Package, Currency, Supply, PartnerItem, Item }
